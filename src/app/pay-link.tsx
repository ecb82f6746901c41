import { PayLinkScreen } from '@/features/checkout/screens/PayLinkScreen';
import { customerHref, orderHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function PayLinkRoute() {
  const { push, replace, dismissTo } = useGuardedRouter();
  return (
    <Page at="/pay-link">
      {(place) => (
        <PayLinkScreen
          {...place}
          onAgain={() => replace(customerHref('checkout'))}
          onOrder={(id) => push(orderHref(id))}
          onGone={() => dismissTo(customerHref('cart'))}
        />
      )}
    </Page>
  );
}
