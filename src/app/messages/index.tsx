import { MessagesScreen } from '@/features/messaging/screens/MessagesScreen';
import { HOME_PATH, offersHref, productHref, threadHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { useReach } from '@/shell/navigation/useReach';
import { Page } from '@/shell/Page';

export default function MessagesRoute() {
  const { push } = useGuardedRouter();
  const reach = useReach();
  return (
    <Page at="/messages">
      {(place) => (
        <MessagesScreen
          {...place}
          onOpen={(id) => push(threadHref(id))}
          onBrowse={() => reach(HOME_PATH)}
          onOpenProduct={(slug) => push(productHref(slug))}
          onSeeOffers={() => reach(offersHref())}
        />
      )}
    </Page>
  );
}
