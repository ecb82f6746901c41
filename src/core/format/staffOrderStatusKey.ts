import type { OrderStatus } from '@/api/types/orderStatus';

/** For customers, orders without a courier and orders being packed have one name. The staff look for the former. */
export const staffOrderStatus = (status: OrderStatus) =>
  status === 'waiting_for_courier' ? 'vendor:step.noCourier' : (`orders:status.${status}` as const);
