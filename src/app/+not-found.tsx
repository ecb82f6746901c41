import { NotFoundScreen } from '@/shell/NotFoundScreen';
import { Page } from '@/shell/Page';
import { customerHref, HOME_PATH } from '@/shell/paths';
import { useGuardedRouter } from '@/shell/useGuardedRouter';
import { useReachSupport } from '@/shell/useReachSupport';

export default function NotFoundRoute() {
  const router = useGuardedRouter();
  const { reach } = useReachSupport();
  return (
    <Page at="/+not-found">
      {(place) => (
        <NotFoundScreen
          {...place}
          onGoHome={() => router.dismissTo(HOME_PATH)}
          onSearch={() => router.dismissTo(customerHref('categories'))}
          onOrders={() => router.push(customerHref('orders'))}
          onSupport={reach}
        />
      )}
    </Page>
  );
}
