import FileImage from 'lucide-react-native/icons/file-image';
import FileText from 'lucide-react-native/icons/file-text';
import Files from 'lucide-react-native/icons/files';
import MapPin from 'lucide-react-native/icons/map-pin';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import UserRound from 'lucide-react-native/icons/user-round';
import type { ReactNode } from 'react';

import { useReadConfig } from '@/api/config/config';
import type { VendorApplication } from '@/api/types/vendorApplication';
import type { VendorDocument } from '@/api/types/vendorDocument';
import { getDownloadVendorDocumentQueryKey } from '@/api/vendor-application/vendor-application';
import { useTranslation } from '@/core/format/translation';
import { around } from '@/core/geo';
import { PDF_MIME } from '@/core/mime';
import { useFailure } from '@/core/server/useFailure';
import { useGuard } from '@/design/buttons/useGuard';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { type IconType, ToneIcon } from '@/design/feedback/ToneIcon';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import {
  documentCaption,
  documentFileName,
  paperworkWords,
  pickupPlace,
  reviewCaption,
} from '@/features/vendor/application/rules/application';
import { Card } from '@/ui/blocks/Card';
import { Fact } from '@/ui/blocks/Fact';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { EmptyState } from '@/ui/lists/EmptyState';
import { MapCanvas } from '@/ui/map/MapCanvas';
import { downloadFile } from '@/ui/model/downloadFile';

type Props = { vendor: VendorApplication };

/** What a business declared, its documents and the last decision. */
export function ApplicationFacts({ vendor }: Props) {
  const { t } = useTranslation();
  const { contact_name, contact_email, phone, reviewed_at, review_note } = vendor;
  return (
    <>
      <Panel icon={UserRound} title={t('vendorApproval:admin.contact')}>
        <Card className="gap-md">
          <Fact label={t('name')} value={contact_name ?? t('closedAccount')} />
          {contact_email && <Fact label={t('vendorApproval:apply.email')} value={contact_email} />}
          {phone && <Fact label={t('vendorApproval:apply.phone')} value={phone} />}
        </Card>
      </Panel>
      <Panel icon={MapPin} title={t('vendorApproval:admin.pickup')}>
        <Pickup vendor={vendor} />
      </Panel>
      <Panel icon={Files} title={t('vendorApproval:admin.documents')}>
        <Documents vendor={vendor} />
      </Panel>
      {reviewed_at && <Caption>{reviewCaption(t, vendor)}</Caption>}
      {review_note ? (
        <Panel icon={MessageSquareText} title={t('vendorApproval:admin.note')}>
          <Card>
            <Text>{review_note}</Text>
          </Card>
        </Panel>
      ) : null}
    </>
  );
}

function Pickup({ vendor }: Props) {
  const { t } = useTranslation();
  const drawing = useReadConfig().data?.map;
  const place = pickupPlace(vendor);
  if (!place) return <Alert tone="warning" text={t('vendorApproval:admin.missingPickup')} />;

  const point = { latitude: place.latitude, longitude: place.longitude };
  return (
    <Card pad="none" className="overflow-hidden">
      <VStack className="h-frame-map">
        <MapCanvas drawing={drawing} placeholderLabel={t('maps:loading')} bounds={around(point)} pick={point} />
      </VStack>
      <VStack className="gap-xs p-lg">
        <Text size="item">{place.line}</Text>
        <Caption>{place.reference}</Caption>
      </VStack>
    </Card>
  );
}

/** These files come from strangers: the system opens them, the app never renders them itself. */
function Documents({ vendor: { vendor_id, slug, documents, missing_paperwork: missing } }: Props) {
  const { t } = useTranslation();
  const { guard } = useGuard();
  const failure = useFailure(t('vendorApproval:admin.documentFailed'), {
    byStatus: { 404: t('vendorApproval:admin.documentGone') },
  });

  const download = (paper: VendorDocument) => {
    const [path] = getDownloadVendorDocumentQueryKey(vendor_id, paper.file_object_id);
    return failure.attempt(() => downloadFile(path, documentFileName(t, slug, paper), paper.mime_type));
  };

  return (
    <>
      {missing.length > 0 && (
        <Alert
          tone="warning"
          text={t('vendorApproval:admin.missingPaperwork', { kinds: paperworkWords(t, missing) })}
        />
      )}
      {documents.length ? (
        <RowGroup>
          {documents.map((paper) => (
            <ListRow
              key={paper.vendor_document_id}
              leading={
                <ToneIcon soft tone="primary" size="lg" icon={paper.mime_type === PDF_MIME ? FileText : FileImage} />
              }
              title={t(`vendorApproval:kind.${paper.type}`)}
              subtitle={documentCaption(t, paper)}
              onPress={guard(() => download(paper))}
            />
          ))}
        </RowGroup>
      ) : (
        <EmptyState size="inline" icon={Files} title={t('vendorApproval:admin.noDocuments')} />
      )}
      {failure.text && <Alert tone="danger" text={failure.text} />}
      <Caption>{t('vendorApproval:admin.documentsHint')}</Caption>
    </>
  );
}

const Panel = ({ icon, title, children }: { icon: IconType; title: string; children: ReactNode }) => (
  <VStack className="gap-sm">
    <PanelHeading icon={icon}>{title}</PanelHeading>
    {children}
  </VStack>
);
