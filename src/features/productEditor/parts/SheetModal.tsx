import Download from 'lucide-react-native/icons/download';
import FileSpreadsheet from 'lucide-react-native/icons/file-spreadsheet';
import Upload from 'lucide-react-native/icons/upload';

import type { SheetRefusal } from '@/api/types/sheetRefusal';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { type ExcelImport, type ImportReport, useExcelImport } from '@/features/productEditor/model/useExcelImport';
import {
  columnTexts,
  sheetCopy,
  sheetErrorLine,
  type SheetShape,
  shownSheetErrors,
} from '@/features/productEditor/rules/excelImport';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { FormModal } from '@/ui/dialogs/FormModal';
import { PickedFiles } from '@/ui/pictures/PickedFiles';

const SMALL = { size: 'sm', tone: 'secondary', className: 'self-start' } as const;

type Props<Report extends ImportReport> = ExcelImport<Report> &
  SheetShape & {
    isOpen: boolean;
    templatePath: string;
    /** An Excel file with example rows. */
    samplePath?: string;
  };

/** Imports products or categories from an Excel file. Offers its template, and lists the cells that the server refuses. */
export function SheetModal<Report extends ImportReport>(props: Props<Report>) {
  const { t } = useTranslation();
  const { isOpen, kind, templatePath, samplePath } = props;
  const { file, refusals, failure, uploading, choose, choosing, drop, send, download, close } = useExcelImport(props);
  const { title, hint, templateFile } = sheetCopy(t, kind);

  return (
    <FormModal
      isOpen={isOpen}
      onClose={close}
      title={title}
      failure={failure}
      primary={{
        label: t('sheets:upload'),
        icon: Upload,
        busy: uploading,
        busyLabel: t('sheets:uploading'),
        onPress: send,
      }}
      secondary={{ label: t('cancel'), onPress: close }}
    >
      {refusals ? <Refusals refusals={refusals} /> : <Text className="text-app-text-muted">{hint}</Text>}
      <ActionButton
        {...SMALL}
        icon={Download}
        label={t('sheets:template')}
        onPress={() => download(templatePath, templateFile)}
      />
      {samplePath && !refusals && (
        <VStack className="gap-sm">
          <ActionButton
            {...SMALL}
            icon={Download}
            label={t('sheets:sample')}
            onPress={() => download(samplePath, t('sheets:sampleFile'))}
          />
          <Caption shrink>{t('sheets:sampleHint')}</Caption>
        </VStack>
      )}
      {!refusals && <Columns shape={props} />}
      <VStack className="gap-sm">
        <ActionButton
          {...SMALL}
          icon={FileSpreadsheet}
          label={t('sheets:choose')}
          busy={choosing}
          disabled={uploading}
          onPress={choose}
        />
        <PickedFiles files={file ? [file] : []} onRemove={drop} />
      </VStack>
    </FormModal>
  );
}

function Refusals({ refusals }: { refusals: SheetRefusal[] }) {
  const { t } = useTranslation();
  const { shown, more } = shownSheetErrors(refusals);
  return (
    <Alert tone="danger" text={t('sheets:refused')}>
      <VStack className="w-full gap-sm">
        {shown.map((refusal, index) => (
          <Text key={index} size="caption">
            {sheetErrorLine(t, refusal)}
          </Text>
        ))}
        {more > 0 && <Text size="captionStrong">{t('sheets:moreErrors', { count: more })}</Text>}
      </VStack>
    </Alert>
  );
}

function Columns({ shape }: { shape: SheetShape }) {
  const { t } = useTranslation();
  return (
    <Card tone="well" pad="md" className="gap-sm">
      <CardTitle>{t('sheets:columnsTitle')}</CardTitle>
      {columnTexts(shape).map(({ column, text }) => (
        <VStack key={column}>
          <Text size="captionStrong">{column}</Text>
          <Caption shrink>{t(text)}</Caption>
        </VStack>
      ))}
    </Card>
  );
}
