import ReceiptText from 'lucide-react-native/icons/receipt-text';
import Signature from 'lucide-react-native/icons/signature';

import { useReadInvoicingStatus } from '@/api/invoicing/invoicing';
import type { InvoicingStatus } from '@/api/types/invoicingStatus';
import { formatDate } from '@/core/format/dates';
import { formatNumber } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { useWashes } from '@/design/theme/useWashes';
import { VStack } from '@/design/VStack';
import { documentCounts } from '@/features/invoicing/rules/documentList';
import {
  attentionNotice,
  certificateNotice,
  modeNotice,
  onlineNotice,
  silenceNotice,
} from '@/features/invoicing/rules/standing';
import { Card } from '@/ui/blocks/Card';
import { Fact } from '@/ui/blocks/Fact';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { StatGrid } from '@/ui/blocks/StatGrid';
import { StatTile } from '@/ui/blocks/StatTile';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { RecordBody } from '@/ui/lists/RecordBody';

/** The most urgent first. */
const NOTICES = [silenceNotice, attentionNotice, onlineNotice, modeNotice];

/** The state of electronic invoicing: notices, the certificate, and vouchers by status. */
export function InvoicingStanding() {
  const { t } = useTranslation();
  const read = useReadInvoicingStatus();
  return (
    <RecordBody read={read} icon={ReceiptText} failed={t('invoicing:statusFailed')}>
      {(standing) => <Standing standing={standing} />}
    </RecordBody>
  );
}

function Standing({ standing }: { standing: InvoicingStatus }) {
  const { t } = useTranslation();
  const washAt = useWashes();
  return (
    <VStack className="gap-lg">
      {NOTICES.map((noticeOf) => noticeOf(t, standing)).map((notice, at) => notice && <Alert key={at} {...notice} />)}
      <Certificate standing={standing} />
      <StatGrid>
        {documentCounts(t, standing).map(({ status, label, count }, at) => (
          <StatTile key={status} size="sm" label={label} value={formatNumber(count)} pair={washAt(at)} />
        ))}
      </StatGrid>
    </VStack>
  );
}

function Certificate({ standing }: { standing: InvoicingStatus }) {
  const { t } = useTranslation();
  const { certificate } = standing;
  const notice = certificateNotice(t, standing);
  return (
    <Card pad="md" className="gap-md">
      <PanelHeading icon={Signature}>{t('invoicing:certificate.title')}</PanelHeading>
      {certificate && (
        <VStack className="gap-sm">
          <Fact label={t('invoicing:certificate.subject')} value={certificate.subject} />
          <Fact label={t('invoicing:certificate.issuer')} value={certificate.issuer} />
          <Caption>{t('invoicing:certificate.validUntil', { date: formatDate(certificate.valid_until) })}</Caption>
          {certificate.simulated && (
            <StatusBadge tone="info" variant="soft" label={t('invoicing:certificate.simulated')} />
          )}
        </VStack>
      )}
      {notice && <Alert {...notice} fill="soft" />}
    </Card>
  );
}
