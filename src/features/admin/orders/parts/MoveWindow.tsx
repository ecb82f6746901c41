import { moveAdminOrderWindow } from '@/api/admin-orders/admin-orders';
import { useReadConfig } from '@/api/config/config';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { outdatedError } from '@/core/server/failure';
import { Text } from '@/design/Text';
import type { OrderForm, OrderStep } from '@/features/admin/orders/model/useOrderForm';
import { NoteField, WindowField } from '@/features/admin/orders/parts/OrderFormFields';
import { redeliveryLabel, windowOn } from '@/features/delivery/rules/deliveryTimes';
import { FormModal } from '@/ui/dialogs/FormModal';

export function MoveWindow({ orderId, form }: { orderId: string; form: OrderForm<'move'> }) {
  const { t } = useTranslation();
  const config = useReadConfig();
  const windows = [...(config.data?.windows ?? [])]
    .sort((one, other) => one.delivers_on.localeCompare(other.delivers_on))
    .map(({ code, delivers_on }) => ({
      code,
      picked: windowOn(delivers_on, code),
      label: redeliveryLabel(t, { delivery_window: code, delivery_date: delivers_on }),
    }));
  const move: OrderStep = {
    send: async (note) => {
      // The request names only the hour: once today's window has closed, the server would take tomorrow's.
      const { data } = await config.refetch({ throwOnError: true });
      const open = data?.windows.find(({ delivers_on, code }) => windowOn(delivers_on, code) === form.choice);
      if (!open) throw outdatedError();
      return moveAdminOrderWindow(orderId, { delivery_window: open.code, note });
    },
    // The server names the day: the order's area may have an earlier cut-off than the listed windows.
    toast: ({ delivery_window, delivery_date }) =>
      joined(t('admin:orders.move.moveDone'), delivery_date && redeliveryLabel(t, { delivery_window, delivery_date })),
  };
  return (
    <FormModal
      {...form.modal}
      title={t('admin:orders.move.title')}
      secondary={{ label: t('cancel'), onPress: form.modal.onClose }}
      primary={{
        label: t('admin:orders.move.confirm'),
        disabled: !windows.length,
        onPress: () => form.submit(move),
      }}
    >
      <Text className="text-app-text-muted">{t('admin:orders.move.hint')}</Text>
      <WindowField form={form} windows={windows} />
      <NoteField label={t('admin:orders.move.why')} form={form} />
    </FormModal>
  );
}
