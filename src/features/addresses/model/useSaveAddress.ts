import { useQueryClient } from '@tanstack/react-query';

import { addAddress, editAddress, getListAddressesQueryKey, listAddresses } from '@/api/addresses/addresses';
import type { Address } from '@/api/types/address';
import type { AddressFields } from '@/api/types/addressFields';
import { addressQueries } from '@/features/addresses/rules/place';
import { useChange } from '@/ui/model/useChange';

/** Saves a new address, or all fields of an `edited` one. */
export function useSaveAddress() {
  const cache = useQueryClient();
  const change = useChange(addressQueries);

  /** The next edit sends all fields again: it has to begin with the saved ones, even if the refetch fails. */
  const updateList = (saved: Address) => {
    cache.setQueryData<Address[]>(getListAddressesQueryKey(), (list) =>
      list?.map((one) =>
        one.address_id === saved.address_id ? saved : { ...one, is_default: one.is_default && !saved.is_default },
      ),
    );
    return saved;
  };

  return (edited: Address | null, fields: AddressFields, toast: string) =>
    change({
      send: async () => updateList(await (edited ? editAddress(edited.address_id, fields) : addAddress(fields))),
      ifUnanswered: async () => (await listAddresses()).find((address) => isSaved(address, fields)),
      toast,
    });
}

/** `is_default` may be true without having been asked for: the server does so with the first address. */
const isSaved = (address: Address, { is_default, ...fields }: AddressFields) =>
  (address.is_default || !is_default) &&
  (['label', 'line', 'reference', 'latitude', 'longitude'] as const).every((name) => address[name] === fields[name]);
