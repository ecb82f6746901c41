import type { OrderStatus } from '@/api/types/orderStatus';

/** Staff look for orders without a courier. Customers read "En preparación" there, as while an order is packed. */
export const staffOrderStatusKey = (status: OrderStatus) =>
  status === 'waiting_for_courier' ? 'vendor:step.noCourier' : (`orders:status.${status}` as const);
