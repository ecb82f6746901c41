import { AdminStoreChatsScreen } from '@/features/admin/support/screens/AdminStoreChatsScreen';
import { adminHref, recordHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function AdminStoreChatsRoute() {
  const { push } = useGuardedRouter();
  return (
    <Page at="/admin/store-chats">
      {(place) => <AdminStoreChatsScreen {...place} onOpen={(id) => push(recordHref(adminHref('store-chats'), id))} />}
    </Page>
  );
}
