import { Page } from '@/shell/Page';

export default function AdminStoreChatRoute() {
  return <Page at="/admin/store-chats/[id]" />;
}
