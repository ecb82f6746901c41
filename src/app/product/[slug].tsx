import { Page } from '@/shell/Page';

export default function ProductRoute() {
  return <Page at="/product/[slug]" />;
}
