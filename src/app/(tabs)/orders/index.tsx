import { OrdersScreen } from '@/features/orders/screens/OrdersScreen';
import { HOME_PATH, offersHref, orderHref, productHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { useReach } from '@/shell/navigation/useReach';
import { Page } from '@/shell/Page';

export default function OrdersRoute() {
  const { push } = useGuardedRouter();
  const reach = useReach();
  return (
    <Page at="/orders">
      {(place) => (
        <OrdersScreen
          {...place}
          onBrowse={() => reach(HOME_PATH)}
          onOpen={(orderId) => push(orderHref(orderId))}
          onOpenProduct={(slug) => push(productHref(slug))}
          onSeeOffers={() => push(offersHref())}
        />
      )}
    </Page>
  );
}
