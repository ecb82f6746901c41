import { useLocalSearchParams } from 'expo-router';

import { AdminStoreChatScreen } from '@/features/admin/support/screens/AdminStoreChatScreen';
import { Page } from '@/shell/Page';

export default function AdminStoreChatRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <Page at="/admin/store-chats/[id]">
      {({ back }) => <AdminStoreChatScreen key={id} threadId={id} back={back} />}
    </Page>
  );
}
