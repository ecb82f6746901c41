import { MessagesScreen } from '@/features/messaging/screens/MessagesScreen';
import { threadHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function VendorMessagesRoute() {
  const { push } = useGuardedRouter();
  return (
    <Page at="/vendor/messages">{(place) => <MessagesScreen {...place} onOpen={(id) => push(threadHref(id))} />}</Page>
  );
}
