import { Page } from '@/shell/Page';

export default function CartRoute() {
  return <Page at="/cart" />;
}
