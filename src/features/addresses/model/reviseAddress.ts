import { editAddress, listAddresses } from '@/api/addresses/addresses';
import type { Address } from '@/api/types/address';
import type { AddressFields } from '@/api/types/addressFields';

/** The backend takes an address whole, so what doesn't change here is sent as it is by now. */
export async function reviseAddress(known: Address, changes: Partial<AddressFields>) {
  const listed = await listAddresses();
  const { address_id: id, ...fields } = listed.find(({ address_id }) => address_id === known.address_id) ?? known;
  return editAddress(id, { ...fields, ...changes });
}
