import { useListPerks } from '@/api/perks/perks';

/** The shop's offer of a free first delivery, if there is one now. */
export const useFirstShippingPerk = () => useListPerks().data?.find(({ kind }) => kind === 'free_first_shipping');
