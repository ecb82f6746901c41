import { useFirstShippingPerk } from '@/api/useFirstShippingPerk';
import { useSession } from '@/core/session/SessionProvider';
import { createStore, useStore } from '@/core/storage/createStore';
import { useFreeShipping } from '@/features/cart/model/shippingPerks';
import { useReferral } from '@/features/rewards/model/useReferral';

export type Gifts = ReturnType<typeof useGiftPages>;

/** Until the app ends; closing either page closes both. */
const greeted = createStore(false);

/** The gifts that the home has to tell of, a page for each. */
export function useGiftPages() {
  const { status, unreachable } = useSession();
  const guest = status === 'signedOut';
  const perk = useFirstShippingPerk();
  const holdsIt = useFreeShipping();
  const { settled, invited, campaign } = useReferral();

  const pages: ('shipping' | 'referral')[] = [];
  if (perk && (guest || holdsIt)) pages.push('shipping');
  if (settled && invited && campaign && campaign.left > 0) pages.push('referral');

  return {
    pages: useStore(greeted) || unreachable ? [] : pages,
    perkTitle: perk?.title ?? '',
    guest,
    close: () => greeted.set(true),
  };
}
