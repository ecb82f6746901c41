import { cancelAdminOrder, cancelAdminOrderSuborder } from '@/api/admin-orders/admin-orders';
import { useListCustomerCancelReasons } from '@/api/orders/orders';
import { useTranslation } from '@/core/format/translation';
import { Text } from '@/design/Text';
import type { OrderForm, OrderStep } from '@/features/admin/orders/model/useOrderForm';
import { NoteField } from '@/features/admin/orders/parts/OrderFormFields';
import type { CancellationTarget } from '@/features/orders/model/useCancellationDraft';
import { ReasonChoice } from '@/features/orders/parts/ReasonChoice';
import { FormModal } from '@/ui/dialogs/FormModal';

export function PanelCancel({ orderId, form }: { orderId: string; form: OrderForm<CancellationTarget> }) {
  const { t } = useTranslation();
  const reasons = useListCustomerCancelReasons({ query: { enabled: form.modal.isOpen } });
  const part = form.subject?.kind === 'slice' ? form.subject : null;
  const scope = part ? 'store' : 'order';
  const store = { store: part?.vendorName ?? '' };
  const cancel: OrderStep = {
    send: (note) => {
      const why = { reason_id: form.choice, note };
      return part ? cancelAdminOrderSuborder(orderId, part.suborderId, why) : cancelAdminOrder(orderId, why);
    },
    toast: part ? t('admin:orders.cancel.storeDone', store) : t('admin:orders.cancel.orderDone'),
  };

  return (
    <FormModal
      {...form.modal}
      title={part ? t('admin:orders.cancel.storeTitle', store) : t('admin:orders.cancel.orderTitle')}
      secondary={{ label: t('back'), onPress: form.modal.onClose }}
      primary={{ label: t(`admin:orders.cancel.${scope}`), tone: 'danger', onPress: () => form.submit(cancel) }}
    >
      <Text className="text-app-text-muted">{t('admin:orders.cancel.hint')}</Text>
      <ReasonChoice
        label={t('admin:orders.cancel.reason')}
        reasons={reasons}
        selected={form.choice}
        onSelect={form.choose}
        missing={form.choiceError !== null}
      />
      <NoteField label={t('admin:orders.cancel.note')} form={form} />
    </FormModal>
  );
}
