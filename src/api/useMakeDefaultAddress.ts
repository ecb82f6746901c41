import { useQueryClient } from '@tanstack/react-query';

import { getListAddressesQueryKey, useEditAddress } from '@/api/addresses/addresses';
import type { Address } from '@/api/types/address';

/** Saves an address again as the default one; done once the list has been read again. */
export function useMakeDefaultAddress() {
  const cache = useQueryClient();
  const { mutateAsync: edit } = useEditAddress();

  return async ({ address_id: addressId, label, line, reference, latitude, longitude }: Address) => {
    await edit({ addressId, data: { label, line, reference, latitude, longitude, is_default: true } });
    await cache.invalidateQueries({ queryKey: getListAddressesQueryKey() });
  };
}
