import { Page } from '@/shell/Page';

export default function OrderRoute() {
  return <Page at="/orders/[id]" />;
}
