import { moveAdminOrderWindow } from '@/api/admin-orders/admin-orders';
import { useReadConfig } from '@/api/config/config';
import type { DeliveryWindow } from '@/api/types/deliveryWindow';
import { useTranslation } from '@/core/translation';
import { Text } from '@/design/Text';
import type { OrderForm, OrderStep } from '@/features/admin/orders/model/useOrderChange';
import { NoteField, WindowField } from '@/features/admin/orders/parts/OrderFormFields';
import { windowSpan } from '@/features/delivery/rules/deliveryTimes';
import { FormModal } from '@/ui/dialogs/FormModal';

export function MoveWindow({ orderId, form }: { orderId: string; form: OrderForm<'move'> }) {
  const { t } = useTranslation();
  const windows = useReadConfig().data?.windows ?? [];
  const move: OrderStep = {
    send: (note) => moveAdminOrderWindow(orderId, { delivery_window: form.choice as DeliveryWindow, note }),
    shows: ({ delivery_window, is_immediate }) => delivery_window === form.choice && !is_immediate,
    done: t('admin:orders.move.moveDone'),
  };
  return (
    <FormModal
      {...form.modal}
      title={t('admin:orders.move.title')}
      secondary={{ label: t('cancel'), onPress: form.modal.onClose }}
      primary={{ label: t('admin:orders.move.confirm'), onPress: () => form.submit(move) }}
    >
      <Text className="text-app-text-muted">{t('admin:orders.move.hint')}</Text>
      <WindowField form={form} windows={windows.map(({ code }) => ({ code, label: windowSpan(t, code) }))} />
      <NoteField label={t('admin:orders.move.why')} form={form} />
    </FormModal>
  );
}
