import { useReadMyPerks } from '@/api/perks/perks';
import type { MyPerks } from '@/api/types/myPerks';
import { useShopper } from '@/core/session/SessionProvider';

/** Whether the customer's next delivery is free for being her first. */
export const useFreeShipping = () => Boolean(useMyPerks()?.free_shipping);

/** Whether the customer's coins pay for her next delivery. */
export const useCoinShipping = () => coinsPay(useMyPerks());

/** If the delivery is free anyway, the coins stay. */
export const coinsPay = (perks: MyPerks | undefined) => perks?.coins_shipping === true && !perks.free_shipping;

function useMyPerks() {
  const shopper = useShopper();
  const { data } = useReadMyPerks({ query: { enabled: shopper } });
  return shopper ? data : undefined;
}
