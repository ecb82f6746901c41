import { useCart } from '@/features/cart/model/CartProvider';
import { useCartLandings, useLandedValue } from '@/features/cart/model/landings';

type Tally = { count: number; total: number; landings: number };

/** The cart's figures, which wait for a flying picture to land; only those of an empty cart change at once. */
export function useCartTally(): Tally {
  const { count, productsTotal: total } = useCart();
  const now = { count, total, landings: useCartLandings() };
  const shown = useLandedValue(now, sameTally);
  return shown.count ? shown : now;
}

const sameTally = (one: Tally, other: Tally) =>
  one.count === other.count && one.total === other.total && one.landings === other.landings;
