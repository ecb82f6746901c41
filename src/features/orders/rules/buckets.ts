import { OrderStatus } from '@/api/types/orderStatus';

export const BUCKETS = ['all', 'open', 'delivered', 'cancelled'] as const;
export type Bucket = (typeof BUCKETS)[number];

/** An order that failed at the door is still open: it may go out again. */
export function statusesOf(bucket: Bucket): OrderStatus[] | undefined {
  if (bucket === 'all') return undefined;
  if (bucket !== 'open') return [bucket];
  return Object.values(OrderStatus).filter((status) => status !== 'delivered' && status !== 'cancelled');
}
