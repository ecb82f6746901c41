import { Page } from '@/shell/Page';

export default function AdminStoreChatsRoute() {
  return <Page at="/admin/store-chats" />;
}
