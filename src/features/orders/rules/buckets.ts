import { OrderStatus } from '@/api/types/orderStatus';

export const BUCKETS = ['all', 'open', 'delivered', 'cancelled'] as const;
export type Bucket = (typeof BUCKETS)[number];

/** A failed order counts as open, since it may be sent again. */
export function statusesOf(bucket: Bucket): OrderStatus[] | undefined {
  if (bucket === 'all') return undefined;
  if (bucket !== 'open') return [bucket];
  return Object.values(OrderStatus).filter((status) => status !== 'delivered' && status !== 'cancelled');
}
