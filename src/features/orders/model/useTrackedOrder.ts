import { useReadOrder } from '@/api/orders/orders';
import { useReadTracking } from '@/api/tracking/tracking';
import { apiStatus } from '@/core/failure';

/** An order beside its way to the door; what is held stays when a later read fails. */
export function useTrackedOrder(orderId: string) {
  const order = useReadOrder(orderId);
  const tracking = useReadTracking(orderId);
  const unknown = tracking.isLoadingError && apiStatus(tracking.error) === 404;
  return {
    tracked: order.data && tracking.data ? { order: order.data, tracking: tracking.data } : null,
    missing: unknown || (tracking.isSuccess && !tracking.data),
    // Only the tracking tells an order that doesn't exist from one that can't be reached.
    unreachable: tracking.isLoadingError || (order.isLoadingError && !tracking.isPending),
    retry: () => void Promise.all([order.refetch(), tracking.refetch()]),
  };
}
