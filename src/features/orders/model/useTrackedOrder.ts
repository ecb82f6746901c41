import { useReadOrder } from '@/api/orders/orders';
import { useReadTracking } from '@/api/tracking/tracking';
import { useSingleStore } from '@/api/useSingleStore';
import { apiStatus } from '@/core/server/failure';
import { useTimedOut } from '@/core/useTimedOut';
import { asOneShop, knownMilestones } from '@/features/orders/rules/tracking';

/** In milliseconds: how long an order waits for its way. */
const PATIENCE = 5000;

/** An order beside its way to the door; what is held stays when a later read fails. */
export function useTrackedOrder(orderId: string) {
  const order = useReadOrder(orderId);
  const tracking = useReadTracking(orderId);
  const singleStore = useSingleStore();
  const milestones = knownMilestones(tracking.data?.milestones ?? []);
  const way = tracking.data && { ...tracking.data, milestones: singleStore ? asOneShop(milestones) : milestones };
  const late = useTimedOut(tracking.isPending, PATIENCE);
  const awaited = tracking.isPending && !late;
  const missing = tracking.isLoadingError ? apiStatus(tracking.error) === 404 : tracking.isSuccess && !tracking.data;
  return {
    // Without its way, an order can still be cancelled, and a failed door answered.
    tracked: order.data && !awaited && !missing ? { order: order.data, tracking: way } : null,
    missing,
    // Only the tracking tells an order that doesn't exist from one that can't be reached.
    unreachable: order.isLoadingError && !awaited,
    retry: () => void Promise.all([order.refetch(), tracking.refetch()]),
  };
}
