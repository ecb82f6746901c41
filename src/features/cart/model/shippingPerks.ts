import { useReadMyPerks } from '@/api/perks/perks';
import type { MyPerks } from '@/api/types/myPerks';
import { useShopper } from '@/core/session/SessionProvider';

/** Whether the customer's next delivery is free, as her first. */
export const useFreeShipping = () => Boolean(useMyPerks()?.free_shipping);

/** Whether the customer's coins pay for her next delivery. */
export const useCoinShipping = () => coinsPay(useMyPerks());

/** A delivery that is free anyway takes no coins. */
export const coinsPay = (perks: MyPerks | undefined) => perks?.coins_shipping === true && !perks.free_shipping;

function useMyPerks() {
  const shopper = useShopper();
  const { data } = useReadMyPerks({ query: { enabled: shopper } });
  return shopper ? data : undefined;
}
