import Hash from 'lucide-react-native/icons/hash';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import UserIcon from 'lucide-react-native/icons/user';

import { recordAdminOrderInvoice } from '@/api/admin-orders/admin-orders';
import { recordAdminOrderInvoiceBody } from '@/api/admin-orders/admin-orders.zod';
import type { AdminOrderDetail } from '@/api/types/adminOrderDetail';
import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { Caption } from '@/design/Caption';
import { VStack } from '@/design/VStack';
import { useOrderEntry } from '@/features/admin/orders/model/useOrderEntry';
import { OrderVouchers } from '@/features/admin/orders/parts/OrderVouchers';
import { billingCaption } from '@/features/invoicing/rules/billing';
import { invoiceNumberOf } from '@/features/invoicing/rules/invoiceNumber';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import { Card } from '@/ui/blocks/Card';
import { Fact } from '@/ui/blocks/Fact';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { FieldAction } from '@/ui/fields/FieldAction';
import { TextField } from '@/ui/fields/TextField';

type Props = { order: AdminOrderDetail };

/** The marketplace's invoice: issued electronically or, without electronic invoicing, recorded by its number. */
export function OrderInvoice({
  order,
  electronic,
  onVoucher,
}: Props & { electronic: boolean; onVoucher: (id: string) => void }) {
  const { t } = useTranslation();
  const { can } = useSession();
  const { invoice_number: number, can_invoice } = order;
  return (
    <VStack className="gap-sm">
      <PanelHeading icon={ReceiptText}>{t('orders:invoice.title')}</PanelHeading>
      <Card tone="well" className="gap-md">
        <Fact icon={UserIcon} label={t('orders:invoice.to')} value={billingCaption(t, order.billing)} />
        {number ? (
          <Fact icon={Hash} label={t('admin:orders.invoice.number')} value={t('orders:invoice.number', { number })} />
        ) : null}
        {!number && !can_invoice && (
          <Caption>{t(electronic ? 'invoicing:onDelivery' : 'admin:orders.invoice.waits')}</Caption>
        )}
      </Card>
      {electronic && <OrderVouchers order={order} onOpen={onVoucher} />}
      {!electronic && !number && can_invoice && can(ADMIN_ACTIONS.invoiceOrders) && <NumberEntry order={order} />}
    </VStack>
  );
}

function NumberEntry({ order: { order_id } }: Props) {
  const { t } = useTranslation();
  const label = t('admin:orders.invoice.number');
  const entry = useOrderEntry(order_id, {
    problemOf: (typed) =>
      recordAdminOrderInvoiceBody.safeParse({ invoice_number: invoiceNumberOf(typed) }).success
        ? null
        : t('settlements:invoice.invalid'),
    send: (typed) => recordAdminOrderInvoice(order_id, { invoice_number: invoiceNumberOf(typed) }),
    isRecorded: ({ invoice_number }, typed) => invoice_number === invoiceNumberOf(typed),
    refused: t('admin:orders.invoice.refused'),
    failed: t('admin:orders.invoice.failed'),
    toast: t('admin:orders.invoice.saveDone'),
  });
  return (
    <FieldAction
      label={label}
      hint={t('admin:orders.invoice.hint')}
      field={
        <TextField kind="digits" label={label} placeholder={t('settlements:invoice.placeholder')} {...entry.field} />
      }
      action={{ label: t('settlements:invoice.save'), onPress: entry.submit }}
      failure={entry.failure}
    />
  );
}
