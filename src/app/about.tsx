import { Page } from '@/shell/Page';

export default function AboutRoute() {
  return <Page at="/about" />;
}
