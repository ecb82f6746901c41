import { AddressBook } from '@/features/addresses/screens/AddressBook';
import { Page } from '@/shell/Page';

export default function ProfileAddressesRoute() {
  return <Page at="/profile/addresses">{(place) => <AddressBook {...place} />}</Page>;
}
