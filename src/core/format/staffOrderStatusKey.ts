import type { OrderStatus } from '@/api/types/orderStatus';

/** Customers read "En preparación" also while an order has no courier. Staff look for such orders, so for them these have a name of their own. */
export const staffOrderStatusKey = (status: OrderStatus) =>
  status === 'waiting_for_courier' ? 'vendor:step.noCourier' : (`orders:status.${status}` as const);
