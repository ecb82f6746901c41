import { getAdminOrder, giveUpAdminOrder, redeliverAdminOrder } from '@/api/admin-orders/admin-orders';
import type { FailedAttempt } from '@/api/types/failedAttempt';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { OUTDATED, outdatedError } from '@/core/server/failure';
import { useSession } from '@/core/session/SessionProvider';
import { Caption } from '@/design/Caption';
import { Alert } from '@/design/feedback/Alert';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { type OrderStep, useOrderForm } from '@/features/admin/orders/model/useOrderForm';
import { NoteField, WindowField } from '@/features/admin/orders/parts/OrderFormFields';
import { openWindow, redeliveryLabel, redeliveryMoved, windowOn } from '@/features/delivery/rules/deliveryTimes';
import { decidesBy, givesMoneyBack } from '@/features/orders/rules/orderCaptions';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import { DialogFooter } from '@/ui/dialogs/DialogFooter';
import { FormModal } from '@/ui/dialogs/FormModal';

type Props = { orderId: string; attempt: FailedAttempt; currency: string };

/** After a failed delivery the staff may decide for the customer: send the order again, or cancel it. */
export function FailedDecision({ orderId, attempt, currency }: Props) {
  const { t } = useTranslation();
  const { can } = useSession();
  const form = useOrderForm<'again' | 'giveUp'>(
    {
      409: t('admin:orders.decide.refused'),
      422: t('admin:orders.decide.windowFull'),
      [OUTDATED]: t('orders:failedDoor.movedOn'),
    },
    t('admin:orders.decide.failed'),
  );
  const decision = form.subject ?? 'again';
  const again = decision === 'again';
  const decide: OrderStep = {
    send: async (note) => {
      if (!again) return giveUpAdminOrder(orderId, { note });
      const window = openWindow(attempt.windows, form.choice);
      if (!window || redeliveryMoved(window, (await getAdminOrder(orderId)).attempt)) throw outdatedError();
      return redeliverAdminOrder(orderId, { delivery_window: window.delivery_window, note });
    },
    toast: t(`admin:orders.decide.${decision}Done`),
  };
  const owed = givesMoneyBack(attempt)
    ? t('admin:orders.decide.refund', { amount: formatMoney(attempt.refund, currency) })
    : t('admin:orders.decide.nothingToRefund');

  return (
    <VStack className="gap-md">
      <Alert
        tone="danger"
        title={t('admin:orders.decide.title')}
        text={t('admin:orders.decide.decideBy', { when: decidesBy(attempt) })}
      >
        <Caption>{attempt.reason && t('admin:orders.decide.because', { reason: attempt.reason })}</Caption>
      </Alert>
      {can(ADMIN_ACTIONS.decideFailedDeliveries) && (
        <DialogFooter
          secondary={{ tone: 'danger', label: t('admin:orders.decide.giveUp'), onPress: () => form.open('giveUp') }}
          primary={{ label: t('admin:orders.decide.again'), onPress: () => form.open('again') }}
        />
      )}
      <FormModal
        {...form.modal}
        title={t(`admin:orders.decide.${decision}Title`)}
        secondary={{ label: t('back'), onPress: form.modal.onClose }}
        primary={{
          label: t(`admin:orders.decide.${decision}`),
          tone: again ? 'primary' : 'danger',
          disabled: again && !attempt.windows.length,
          onPress: () => form.submit(decide, again),
        }}
      >
        <Text className="text-app-text-muted">
          {again ? t('admin:orders.decide.againHint', { amount: formatMoney(attempt.shipping, currency) }) : owed}
        </Text>
        {again && (
          <WindowField
            form={form}
            windows={attempt.windows.map((one) => ({
              picked: windowOn(one.delivery_date, one.delivery_window),
              label: redeliveryLabel(t, one),
              full: one.full,
            }))}
          />
        )}
        <NoteField label={t('admin:orders.decide.why')} form={form} />
      </FormModal>
    </VStack>
  );
}
