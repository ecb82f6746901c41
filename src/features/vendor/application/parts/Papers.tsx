import FileText from 'lucide-react-native/icons/file-text';
import Trash2 from 'lucide-react-native/icons/trash-2';
import Upload from 'lucide-react-native/icons/upload';

import type { VendorApplication } from '@/api/types/vendorApplication';
import { formatDateTime } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { IconButton } from '@/design/buttons/IconButton';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { usePapers } from '@/features/vendor/application/model/usePapers';
import { paperworkWords, VENDOR_DOCUMENT_KINDS } from '@/features/vendor/application/rules/application';
import { Section } from '@/ui/blocks/Section';
import { Chip } from '@/ui/choices/Chip';
import { ChipRow } from '@/ui/choices/ChipRow';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { EmptyState } from '@/ui/lists/EmptyState';

/** An approved store may add documents, but not delete any. */
export function Papers({ application }: { application: VendorApplication }) {
  const { t } = useTranslation();
  const { kind: chosen, choose, picker, failure, removal, remove } = usePapers(application);
  const { documents, missing_paperwork: missing } = application;
  const removable = application.status !== 'approved';

  const upload = (
    <ActionButton
      size="sm"
      tone="secondary"
      icon={Upload}
      label={t('vendorApproval:documents.addKind', { kind: t(`vendorApproval:kind.${chosen}`) })}
      busy={picker.busy}
      onPress={picker.open}
    />
  );

  return (
    <Section title={t('vendorApproval:documents.title')} action={upload}>
      <VStack className="gap-md">
        <Text className="text-app-text-muted">{t('vendorApproval:documents.hint')}</Text>
        {missing.length > 0 && (
          <Alert tone="warning" text={t('vendorApproval:documents.missing', { kinds: paperworkWords(t, missing) })} />
        )}
        <ChipRow>
          {VENDOR_DOCUMENT_KINDS.map((kind) => (
            <Chip
              key={kind}
              label={t(`vendorApproval:kind.${kind}`)}
              selected={kind === chosen}
              onPress={() => choose(kind)}
            />
          ))}
        </ChipRow>
        {failure && <Alert tone="danger" text={failure} />}
        {documents.length ? (
          <RowGroup>
            {documents.map((paper) => (
              <ListRow
                key={paper.vendor_document_id}
                title={t(`vendorApproval:kind.${paper.type}`)}
                subtitle={formatDateTime(paper.created_at)}
                leading={<ToneIcon soft icon={FileText} tone="primary" size="lg" />}
                trailing={
                  removable && (
                    <IconButton
                      tone="danger"
                      icon={Trash2}
                      label={t('vendorApproval:documents.remove')}
                      onPress={() => removal.open(paper)}
                    />
                  )
                }
              />
            ))}
          </RowGroup>
        ) : (
          <EmptyState size="inline" icon={FileText} title={t('vendorApproval:documents.empty')} />
        )}
        {removable && documents.length > 0 && <Caption>{t('vendorApproval:documents.removeHint')}</Caption>}
        {picker.field}
        <ConfirmModal
          {...removal.modal}
          destructive
          title={t('vendorApproval:documents.removeTitle')}
          about={removal.subject && formatDateTime(removal.subject.created_at)}
          message={t('vendorApproval:documents.removeMessage', {
            kind: t(`vendorApproval:kind.${removal.subject?.type ?? 'other'}`),
          })}
          confirmLabel={t('vendorApproval:documents.remove')}
          onConfirm={remove}
        />
      </VStack>
    </Section>
  );
}
