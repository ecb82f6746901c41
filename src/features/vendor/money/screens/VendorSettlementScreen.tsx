import Banknote from 'lucide-react-native/icons/banknote';
import FileDown from 'lucide-react-native/icons/file-down';
import Landmark from 'lucide-react-native/icons/landmark';

import type { Settlement } from '@/api/types/settlement';
import type { StoredFile } from '@/api/types/storedFile';
import { getDownloadVendorReceiptQueryKey, useReadVendorSettlement } from '@/api/vendor-money/vendor-money';
import { formatDateTime } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { apiStatus } from '@/core/server/failure';
import { useFailure } from '@/core/server/useFailure';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { Loading } from '@/design/feedback/Loading';
import { settlementRows } from '@/features/vendor/money/parts/settlementRows';
import { SettlementSums } from '@/features/vendor/money/parts/SettlementSums';
import { receiptFileName, settlementPeriod } from '@/features/vendor/money/rules/settlements';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { FitText } from '@/ui/blocks/FitText';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { EmptyState } from '@/ui/lists/EmptyState';
import { RetryState } from '@/ui/lists/RetryState';
import { settlementBadge } from '@/ui/model/badges';
import { downloadFile } from '@/ui/model/downloadFile';

export function VendorSettlementScreen({ settlementId, ...place }: ScreenPlace & { settlementId: string }) {
  const { t } = useTranslation();
  const { data: settlement, error, refetch } = useReadVendorSettlement(settlementId);

  if (!settlement)
    return (
      <Screen {...place} title={t('settlements:title')} measure="reading">
        {error ? <Unread failure={error} onRetry={() => void refetch()} /> : <Loading />}
      </Screen>
    );
  return (
    <Screen
      {...place}
      title={
        <FitText size="title" role="heading">
          {settlementPeriod(t, settlement)}
        </FitText>
      }
      headerRight={<StatusBadge {...settlementBadge(t, settlement.status)} />}
      measure="reading"
      rows={settlementRows(t, settlement, 'store', <Receipt settlement={settlement} />)}
    >
      <SettlementSums settlement={settlement} view="store" />
    </Screen>
  );
}

function Unread({ failure, onRetry }: { failure: unknown; onRetry: () => void }) {
  const { t } = useTranslation();
  if (apiStatus(failure) === 404)
    return <EmptyState icon={Banknote} mood="surprised" title={t('settlements:detail.notFound')} />;
  return <RetryState icon={Banknote} title={t('settlements:failed')} onRetry={onRetry} />;
}

function Receipt({ settlement }: { settlement: Settlement }) {
  const { t } = useTranslation();
  const opening = useFailure(t('settlements:detail.receiptFailed'));
  const { settlement_id, paid_at, receipt } = settlement;
  const [path] = getDownloadVendorReceiptQueryKey(settlement_id);
  const open = ({ mime_type }: StoredFile) =>
    opening.attempt(() => downloadFile(path, receiptFileName(t, settlement, mime_type), mime_type));

  return (
    <Card className="gap-sm">
      <CardTitle icon={Landmark}>{t('settlements:detail.receipt')}</CardTitle>
      <Caption>
        {paid_at
          ? t('settlements:detail.paidAt', { date: formatDateTime(paid_at) })
          : t('settlements:detail.pendingHint')}
      </Caption>
      {receipt ? (
        <ActionButton
          size="sm"
          tone="secondary"
          className="self-start"
          icon={FileDown}
          label={t('settlements:detail.viewReceipt')}
          onPress={() => open(receipt)}
        />
      ) : (
        <Caption>{t('settlements:detail.noReceipt')}</Caption>
      )}
      {opening.text && <Alert tone="danger" text={opening.text} />}
    </Card>
  );
}
