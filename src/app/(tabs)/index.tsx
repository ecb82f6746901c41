import { Page } from '@/shell/Page';

export default function HomeRoute() {
  return <Page at="/" />;
}
