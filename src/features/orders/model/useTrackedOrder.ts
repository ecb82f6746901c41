import { useReadOrder } from '@/api/orders/orders';
import { useReadTracking } from '@/api/tracking/tracking';
import { useSingleStore } from '@/api/useSingleStore';
import { apiStatus } from '@/core/failure';
import { asOneShop, knownMilestones } from '@/features/orders/rules/tracking';

/** An order beside its way to the door; what is held stays when a later read fails. */
export function useTrackedOrder(orderId: string) {
  const order = useReadOrder(orderId);
  const tracking = useReadTracking(orderId);
  const singleStore = useSingleStore();
  const milestones = knownMilestones(tracking.data?.milestones ?? []);
  const way = tracking.data && { ...tracking.data, milestones: singleStore ? asOneShop(milestones) : milestones };
  const unknown = tracking.isLoadingError && apiStatus(tracking.error) === 404;
  return {
    // Without its way, an order can still be cancelled, and a failed door answered.
    tracked: order.data && (way || (tracking.isLoadingError && !unknown)) ? { order: order.data, tracking: way } : null,
    missing: unknown || (tracking.isSuccess && !tracking.data),
    // Only the tracking tells an order that doesn't exist from one that can't be reached.
    unreachable: order.isLoadingError && !tracking.isPending,
    retry: () => void Promise.all([order.refetch(), tracking.refetch()]),
  };
}
