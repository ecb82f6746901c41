import { useFirstShippingPerk } from '@/api/useFirstShippingPerk';
import { useSession } from '@/core/session/SessionProvider';
import { createStore, useStore } from '@/core/storage/createStore';
import { useFreeShipping } from '@/features/cart/model/shippingPerks';
import { useReferral } from '@/features/rewards/model/useReferral';

export type Gifts = ReturnType<typeof useGiftPages>;

/** Set once the dialog was closed, until the app ends. */
const greeted = createStore(false);

/** The pages of the welcome dialog: the first free shipping and the referral campaign, where they apply. */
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
