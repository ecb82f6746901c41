import { router, useLocalSearchParams } from 'expo-router';

import { cardReturn } from '@/features/checkout/rules/cardReturn';
import { CheckoutScreen } from '@/features/checkout/screens/CheckoutScreen';
import { customerHref, orderHref, payLinkHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function CheckoutRoute() {
  const returned = cardReturn(useLocalSearchParams());
  const { replace, dismissTo } = useGuardedRouter();
  return (
    <Page at="/checkout">
      {(place) => (
        <CheckoutScreen
          {...place}
          {...returned}
          onPlaced={(id) => replace(orderHref(id))}
          onOpenLater={(id) => router.push(orderHref(id))}
          onLink={() => replace(payLinkHref())}
          onEmptyCart={() => dismissTo(customerHref('cart'))}
        />
      )}
    </Page>
  );
}
