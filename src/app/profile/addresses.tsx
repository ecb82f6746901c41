import { Page } from '@/shell/Page';

export default function ProfileAddressesRoute() {
  return <Page at="/profile/addresses" />;
}
