import Check from 'lucide-react-native/icons/check';
import Undo2 from 'lucide-react-native/icons/undo-2';

import { settleAdminOrderRefund } from '@/api/admin-orders/admin-orders';
import type { PaymentRefund } from '@/api/types/paymentRefund';
import { formatDayMonth } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { useSession } from '@/core/session/SessionProvider';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { useOrderEntry } from '@/features/admin/orders/model/useOrderEntry';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import { Card } from '@/ui/blocks/Card';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { FieldAction } from '@/ui/fields/FieldAction';
import { TextField } from '@/ui/fields/TextField';
import { Money } from '@/ui/summary/Money';

type Props = { orderId: string; currency: string };

export function OrderRefunds({ refunds, ...order }: Props & { refunds: PaymentRefund[] }) {
  const { t } = useTranslation();
  if (!refunds.length) return null;
  return (
    <VStack className="gap-sm">
      <PanelHeading icon={Undo2}>{t('admin:orders.refunds.title')}</PanelHeading>
      {refunds.map((refund) => (
        <Refund key={refund.payment_refund_id} {...order} refund={refund} />
      ))}
    </VStack>
  );
}

function Refund({ orderId, refund, currency }: Props & { refund: PaymentRefund }) {
  const { t } = useTranslation();
  const { can } = useSession();
  const { payment_refund_id: id, settled_at } = refund;
  const label = t('admin:orders.refunds.reference');
  const entry = useOrderEntry(orderId, {
    problemOf: (text) => (text ? null : t('validation.required')),
    send: (reference) => settleAdminOrderRefund(orderId, id, { reference }),
    isRecorded: ({ payment }, typed) =>
      payment.refunds.some((one) => one.payment_refund_id === id && one.reference === typed),
    refused: t('admin:orders.refunds.refused'),
    failed: t('admin:orders.refunds.failed'),
    toast: t('admin:orders.refunds.settleDone'),
  });

  return (
    <Card className="gap-sm">
      <HStack className="items-start gap-md">
        <Text size="label" numberOfLines={2} className="min-w-0 flex-1">
          {refund.reason}
        </Text>
        <Money amount={refund.amount} currency={currency} />
      </HStack>
      <HStack>
        <StatusBadge
          dot
          tone={settled_at ? 'success' : 'warning'}
          label={
            settled_at
              ? t('admin:orders.refunds.settledOn', { date: formatDayMonth(settled_at) })
              : t('admin:orders.refunds.pending')
          }
        />
      </HStack>
      {settled_at ? <Caption>{joined(label, refund.reference)}</Caption> : null}
      {!settled_at && can(ADMIN_ACTIONS.settleRefunds) && (
        <FieldAction
          label={label}
          field={<TextField label={label} {...entry.field} />}
          action={{ label: t('returns:admin.refund'), icon: Check, size: 'md', tone: 'primary', onPress: entry.submit }}
          failure={entry.failure}
        />
      )}
    </Card>
  );
}
