import { useReadMyPerks } from '@/api/perks/perks';
import { useShopper } from '@/core/session/SessionProvider';

/** Whether the customer's next delivery is free for being her first. */
export const useFreeShipping = () => Boolean(useMyPerks()?.free_shipping);

/** Whether her coins pay for it. */
export const useCoinShipping = () => useMyPerks()?.coins_shipping === true;

function useMyPerks() {
  const shopper = useShopper();
  const { data } = useReadMyPerks({ query: { enabled: shopper } });
  return shopper ? data : undefined;
}
