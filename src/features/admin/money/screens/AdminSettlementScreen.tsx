import BadgeCheck from 'lucide-react-native/icons/badge-check';
import HandCoins from 'lucide-react-native/icons/hand-coins';

import { useGetAdminSettlement } from '@/api/admin-settlements/admin-settlements';
import type { Settlement } from '@/api/types/settlement';
import { formatDateTime } from '@/core/format/dates';
import { formatMoney } from '@/core/format/money';
import { type Translate, useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { useSession } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { useSettlementPayment } from '@/features/admin/money/model/useSettlementPayment';
import { ReceiptPanel } from '@/features/admin/money/parts/ReceiptPanel';
import { settlementRows } from '@/features/vendor/money/parts/settlementRows';
import { SettlementSums } from '@/features/vendor/money/parts/SettlementSums';
import { settlementPeriod } from '@/features/vendor/money/rules/settlements';
import { Screen } from '@/shell/frame/Screen';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { BadgedTitle } from '@/ui/blocks/BadgedTitle';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { RecordBody } from '@/ui/lists/RecordBody';
import { settlementBadge } from '@/ui/model/badges';

/** One settlement of a store: its orders, its payment and the receipt. */
export function AdminSettlementScreen({ settlementId, ...place }: ScreenPlace & { settlementId: string }) {
  const { t } = useTranslation();
  const mayPay = useSession().can(ADMIN_ACTIONS.paySettlements);
  const read = useGetAdminSettlement(settlementId);
  const payment = useSettlementPayment(settlementId);
  const settlement = read.data;
  const { subject: toPay, modal, open } = payment.paying;
  // Below zero if the refunds are higher than the sales: then the store owes the marketplace.
  const net = Number(toPay?.net_payable);

  return (
    <Screen
      {...place}
      title={
        settlement ? (
          <BadgedTitle title={settlement.vendor_name} badge={settlementBadge(t, settlement.status)} />
        ) : (
          t('settlements:admin.title')
        )
      }
      subtitle={settlement && settlementCaption(t, settlement)}
      measure="reading"
      rows={settlementRows(
        t,
        settlement,
        'admin',
        settlement && <ReceiptPanel settlement={settlement} payment={payment} mayPay={mayPay} />,
      )}
      actions={
        mayPay &&
        settlement?.status === 'pending' && (
          <ActionButton icon={BadgeCheck} label={t('settlements:admin.paid.action')} onPress={() => open(settlement)} />
        )
      }
    >
      <RecordBody read={read} icon={HandCoins} failed={t('settlements:admin.failed')}>
        {(loaded) => <SettlementSums settlement={loaded} view="admin" />}
      </RecordBody>
      <ConfirmModal
        {...modal}
        showUndoWarning
        title={t('settlements:admin.paid.title')}
        message={
          toPay &&
          t(net < 0 ? 'settlements:admin.paid.owedMessage' : 'settlements:admin.paid.message', {
            amount: formatMoney(Math.abs(net), toPay.currency),
            store: toPay.vendor_name,
          })
        }
        confirmLabel={t('settlements:admin.paid.action')}
        onConfirm={payment.pay}
      />
    </Screen>
  );
}

const settlementCaption = (t: Translate, { paid_at, ...period }: Settlement) =>
  joined(settlementPeriod(t, period), paid_at && t('settlements:detail.paidAt', { date: formatDateTime(paid_at) }));
