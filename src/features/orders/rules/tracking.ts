import type { Milestone } from '@/api/types/milestone';
import type { Order } from '@/api/types/order';
import type { Stage } from '@/api/types/stage';
import type { Tracking } from '@/api/types/tracking';
import { daysUntil, formatDateTime, formatTime } from '@/core/dates';
import type { Translate } from '@/core/translation';
import { deliveryDay } from '@/features/orders/rules/deliveryTimes';

type Followed = Pick<Tracking, 'stage' | 'estimate' | 'milestones'>;
type Dated = Pick<Order, 'delivery_date'>;

export const hasEnded = (stage: Stage) => stage === 'delivered' || wentWrong(stage);

export const stepsDone = (milestones: Milestone[]) => milestones.filter(({ done }) => done).length;

/** Null for an order that won't get to its last step. */
export const progressOf = ({ stage, milestones }: Followed) =>
  wentWrong(stage) ? null : { done: stepsDone(milestones), total: milestones.length };

/** The answer to "when does it come?". */
export function standingOf(t: Translate, tracking: Followed, { delivery_date }: Dated, singleStore: boolean) {
  const { stage, estimate, milestones } = tracking;
  const byStage = t(`orders:status.${stage}`);

  if (stage === 'delivered') {
    const at = milestones.find(({ kind }) => kind === 'delivered')?.at;
    return { headline: byStage, caption: at ? t('orders:tracking.caption.delivered', { time: formatTime(at) }) : null };
  }
  if (wentWrong(stage)) return { headline: byStage, caption: t(`orders:tracking.caption.${stage}`) };
  if (estimate) {
    const headline = t('orders:tracking.eta', { from: estimate.from_minutes, to: estimate.to_minutes });
    return { headline, caption: t('orders:tracking.caption.estimate') };
  }
  if (delivery_date && daysUntil(delivery_date) > 0) {
    const waitsFor = singleStore ? 'ready' : 'store';
    return { headline: deliveryDay(t, delivery_date), caption: t(`orders:tracking.caption.${waitsFor}`) };
  }
  return { headline: byStage, caption: t(`orders:tracking.caption.${WAITS_FOR[stage] ?? 'unknown'}`) };
}

const WAITS_FOR: Partial<Record<Stage, 'courier' | 'ready'>> = { waiting_for_courier: 'courier', preparing: 'ready' };

export const milestoneSteps = (t: Translate, milestones: Milestone[], singleStore: boolean) =>
  milestones.map(({ kind, place_name, at }, i) => ({
    key: `${kind}-${i}`,
    kind,
    title: milestoneTitle(t, kind, singleStore ? null : place_name),
    caption: at ? timeOf(at) : undefined,
    failed: wentWrong(kind),
  }));

function milestoneTitle(t: Translate, kind: Milestone['kind'], store: string | null) {
  if (kind === 'delivered' || wentWrong(kind)) return t(`orders:status.${kind}`);
  if (store && kind === 'confirmed') return t('orders:milestone.confirmedBy', { store });
  if (store && kind === 'picked_up') return t('orders:milestone.pickedUpAt', { store });
  return t(`orders:milestone.${kind}`);
}

const timeOf = (at: string) => (daysUntil(at) === 0 ? formatTime(at) : formatDateTime(at));

const wentWrong = (state: string): state is 'cancelled' | 'failed' => state === 'cancelled' || state === 'failed';
