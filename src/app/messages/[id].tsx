import { Page } from '@/shell/Page';

export default function ThreadRoute() {
  return <Page at="/messages/[id]" />;
}
