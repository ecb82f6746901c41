import { useListPerks } from '@/api/perks/perks';

/** The promise that a first delivery is free, while it is made. */
export const useFirstShippingPerk = () => useListPerks().data?.find(({ kind }) => kind === 'free_first_shipping');
