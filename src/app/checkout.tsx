import { Page } from '@/shell/Page';

export default function CheckoutRoute() {
  return <Page at="/checkout" />;
}
