import { SignInWall } from '@/features/account/parts/SignInWall';
import { useWayToCheckout } from '@/features/cart/model/useWayToCheckout';
import { CartScreen } from '@/features/cart/screens/CartScreen';
import { customerHref, HOME_PATH, offersHref, payLinkHref, productHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { useReach } from '@/shell/navigation/useReach';
import { Page } from '@/shell/Page';

export default function CartRoute() {
  const { push } = useGuardedRouter();
  const reach = useReach();
  const { goToCheckout, wall } = useWayToCheckout(() => push(customerHref('checkout')));

  return (
    <Page at="/cart">
      {(place) => (
        <>
          <CartScreen
            {...place}
            onOpenProduct={(slug) => push(productHref(slug))}
            onBrowse={() => reach(HOME_PATH)}
            onSeeOffers={() => push(offersHref())}
            onSeePayLink={() => push(payLinkHref())}
            onCheckout={goToCheckout}
          />
          <SignInWall {...wall} />
        </>
      )}
    </Page>
  );
}
