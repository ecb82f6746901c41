import type { WantedLine } from '@/api/cartGateway';
import type { OrderPart } from '@/api/types/orderPart';

/** The products of an order that were delivered or cancelled, to buy them again. */
export function wantedAgain(suborders: Pick<OrderPart, 'status' | 'items'>[]): WantedLine[] {
  const wanted = new Map<string, number>();
  for (const { status, items } of suborders) {
    if (status !== 'delivered' && status !== 'cancelled') continue;
    for (const { variant_id, quantity } of items) wanted.set(variant_id, (wanted.get(variant_id) ?? 0) + quantity);
  }
  return [...wanted].map(([variantId, quantity]) => ({ variantId, quantity }));
}
