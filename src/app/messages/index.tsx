import { Page } from '@/shell/Page';

export default function MessagesRoute() {
  return <Page at="/messages" />;
}
