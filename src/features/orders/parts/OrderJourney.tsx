import Bike from 'lucide-react-native/icons/bike';
import House from 'lucide-react-native/icons/house';
import Navigation from 'lucide-react-native/icons/navigation';
import PackageCheck from 'lucide-react-native/icons/package-check';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import Store from 'lucide-react-native/icons/store';

import type { MilestoneKind } from '@/api/types/milestoneKind';
import type { Order } from '@/api/types/order';
import type { Tracking } from '@/api/types/tracking';
import { useTranslation } from '@/core/format/translation';
import type { IconType } from '@/design/feedback/ToneIcon';
import { CashCapNotice } from '@/features/cart/parts/CashCapNotice';
import { buyerCourierFacePath } from '@/features/delivery/rules/facePaths';
import { CodeCard } from '@/features/orders/parts/CodeCard';
import { CourierCard } from '@/features/orders/parts/CourierCard';
import { hasEnded, milestoneSteps, stepsDone } from '@/features/orders/rules/tracking';
import { Card } from '@/ui/blocks/Card';
import { Steps } from '@/ui/blocks/Steps';

const ICONS: Partial<Record<MilestoneKind, IconType>> = {
  placed: ReceiptText,
  confirmed: Store,
  taken: Bike,
  picked_up: PackageCheck,
  on_the_way: Navigation,
  delivered: House,
};

/** What the customer needs at the door, the courier, and the steps of the delivery. */
export function OrderJourney({ order: { payment }, tracking }: { order: Order; tracking: Tracking }) {
  const { t } = useTranslation();
  const { order_id, stage, pin, courier_name, courier_face_id, milestones } = tracking;
  const steps = milestoneSteps(t, milestones).map(({ kind, ...step }) => ({ ...step, icon: ICONS[kind] }));
  return (
    <>
      {pin ? (
        <>
          <CodeCard label={t('orders:pin')} code={pin} hint={t('orders:pinHint')} />
          {payment?.status === 'pending' && Number(payment.transfer_amount) > 0 && (
            <CashCapNotice
              total={payment.amount}
              cash={payment.cash_amount}
              transfer={payment.transfer_amount}
              currency={payment.currency}
            />
          )}
        </>
      ) : null}
      {courier_name ? (
        <CourierCard
          name={courier_name}
          photoPath={courier_face_id && buyerCourierFacePath(order_id, courier_face_id)}
          caption={hasEnded(stage) ? undefined : t('orders:courier')}
        />
      ) : null}
      {steps.length > 0 && (
        <Card>
          <Steps steps={steps} currentIndex={stepsDone(milestones)} />
        </Card>
      )}
    </>
  );
}
