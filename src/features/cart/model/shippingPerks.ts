import { useReadMyPerks } from '@/api/perks/perks';
import type { MyPerks } from '@/api/types/myPerks';
import { useShopper } from '@/core/session/SessionProvider';

/** Whether the customer's next delivery is free for being her first. */
export const useFreeShipping = () => Boolean(useMyPerks()?.free_shipping);

/** Whether her coins pay for it. */
export const useCoinShipping = () => coinsPay(useMyPerks());

/** A perk comes first, and keeps them. */
export const coinsPay = (perks: MyPerks | undefined) => perks?.coins_shipping === true && !perks.free_shipping;

/** Whether it isn't known yet what her shipping costs. */
export function usePerksAwaited() {
  const shopper = useShopper();
  return useReadMyPerks({ query: { enabled: shopper } }).isPending && shopper;
}

function useMyPerks() {
  const shopper = useShopper();
  const { data } = useReadMyPerks({ query: { enabled: shopper } });
  return shopper ? data : undefined;
}
