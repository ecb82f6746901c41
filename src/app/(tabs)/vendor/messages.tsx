import { Page } from '@/shell/Page';

export default function VendorMessagesRoute() {
  return <Page at="/vendor/messages" />;
}
