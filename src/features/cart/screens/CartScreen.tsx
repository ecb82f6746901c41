/*
 * Lays out the cart from its notices to the checkout button, with rows of offers handed to the
 * `Screen` around it. Most parts read the cart from `useCart` themselves, so the screen passes on
 * little more than callbacks, refs and the coupon entry. Checking out is a chain that may stop
 * early: a line short of stock or a coupon that can't be applied scrolls to its place instead of
 * leaving. A cart without lines shows `NoLines`, which tells loading, failure and true emptiness
 * apart.
 */
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import { useRef } from 'react';
import { View } from 'react-native';

import { useDealsThenRest } from '@/api/useDealsThenRest';
import { useSingleStore } from '@/api/useSingleStore';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { useGuard } from '@/design/buttons/useGuard';
import { useHeldStep } from '@/design/buttons/useHeldStep';
import { HStack } from '@/design/HStack';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { HOP_TIME } from '@/design/motion/Hop';
import { hasLargeLetters } from '@/design/theme/largeLetters';
import { useOnceFocused, useSpotlit } from '@/features/assistant/model/spotlight';
import { useOfferRows } from '@/features/cards/parts/useOfferRows';
import { useCart } from '@/features/cart/model/CartProvider';
import { useCartAmounts } from '@/features/cart/model/useCartAmounts';
import { useCouponEntry } from '@/features/cart/model/useCouponEntry';
import { CartContents, CartIcon } from '@/features/cart/parts/CartContents';
import { CartLines } from '@/features/cart/parts/CartLines';
import { CartNotices } from '@/features/cart/parts/CartNotices';
import { CartPromises } from '@/features/cart/parts/CartPromises';
import { CartSummary } from '@/features/cart/parts/CartSummary';
import { CartTitle } from '@/features/cart/parts/CartTitle';
import { CheckoutSteps } from '@/features/cart/parts/CheckoutSteps';
import { CouponField } from '@/features/cart/parts/CouponField';
import { cartFailureKey } from '@/features/cart/rules/cartFailureKey';
import { isShort } from '@/features/cart/rules/stock';
import { HeaderShortcuts } from '@/shell/frame/HeaderShortcuts';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { BuyButton } from '@/ui/buttons/BuyButton';
import { EmptyState } from '@/ui/lists/EmptyState';
import { OfflineState } from '@/ui/lists/OfflineState';
import { RetryState } from '@/ui/lists/RetryState';
import { RowsSkeleton } from '@/ui/lists/RowsSkeleton';
import { useSectionReveal } from '@/ui/model/useSectionReveal';

type Props = ScreenPlace & {
  onOpenProduct: (slug: string) => void;
  onBrowse: () => void;
  onSeeOffers: () => void;
  onSeePayLink: () => void;
  onCheckout: () => void;
};

export function CartScreen({ onOpenProduct, onBrowse, onSeeOffers, onSeePayLink, onCheckout, ...place }: Props) {
  const { t } = useTranslation();
  // `currency` is null while the cart has no lines; that alone decides between `NoLines` and the
  // checkout parts, and whether there is a button to continue.
  const { count, currency, byVendor, failure, merged, lines } = useCart();
  const waiting = useCartWaits();
  const { total } = useCartAmounts();
  const singleStore = useSingleStore();
  const coupon = useCouponEntry();
  const feed = useDealsThenRest();
  const rows = useOfferRows(feed, onOpenProduct, onSeeOffers, { held: waiting });
  const { reveal, stack, scrollToSection } = useSectionReveal();
  // `CartLines` receives this ref for the place that `checkOut` scrolls to when a line is short of
  // stock.
  const short = useRef<View>(null);
  // While `leaving` is true, `CheckoutSteps` already stands at 'delivery' and hops, so the
  // customer sees the step change before the next screen.
  const { held: leaving, step: leave } = useHeldStep(onCheckout, HOP_TIME, useReducedMotion());
  const { busy, guard } = useGuard();
  // The View that holds this ref has `collapsable={false}`, as `stack` has: Android may otherwise
  // flatten a View that only lays out its children, and there would be nothing to scroll to.
  const couponPlace = useRef<View>(null);

  // Stock is checked before the coupon, so a cart that can't be ordered anyway doesn't send the
  // typed code first.
  const checkOut = async () => {
    if (lines.some(isShort)) return scrollToSection(short); // an order with such a line would be refused
    // A code that was typed but not yet applied is dealt with here, and awaited, so that the
    // customer doesn't leave with a total that ignores it. A falsy result keeps them on the cart,
    // at the coupon field.
    if (await coupon.applyTyped()) leave();
    else scrollToSection(couponPlace);
  };
  // The button and the spotlight below share this one way in, so both go through the guard, whose
  // `busy` the button shows.
  const goToCheckout = () => guard(checkOut)();
  useSpotlit({ kind: 'checkout', items: count }, useOnceFocused(goToCheckout));

  const large = hasLargeLetters();
  // False for an empty cart or a shop of one store. The comparison `count > 0` matters, as a bare
  // `count` of 0 would be rendered as a number. With large letters the badge moves from the header
  // into the row above the notices.
  const stores = count > 0 && !singleStore && (
    <StatusBadge variant="soft" tone="primary" label={t('cart:stores', { count: byVendor.length })} />
  );

  return (
    <Screen
      {...place}
      title={<CartTitle />}
      headerRight={
        <>
          {!large && stores}
          <HeaderShortcuts />
        </>
      }
      measure="reading"
      typing
      barsFirst
      rows={rows}
      onEndReached={feed.more}
      reveal={reveal}
      topOn={(failure === null ? merged : cartFailureKey(failure)) ?? undefined} // `CartNotices` shows them at the top
      actions={
        currency !== null && (
          <BuyButton
            label={t('continue')}
            amount={formatMoney(total, currency)}
            trailingIcon={ArrowRight}
            busy={busy}
            onPress={goToCheckout}
          />
        )
      }
    >
      <View ref={stack} collapsable={false} className="gap-lg">
        {large && count > 0 && (
          <HStack className="flex-wrap items-center gap-sm">
            <CartIcon />
            <CartContents />
            {stores}
          </HStack>
        )}
        <CartNotices onSeePayLink={onSeePayLink} />
        {currency === null ? (
          <NoLines onBrowse={onBrowse} />
        ) : (
          <>
            <CheckoutSteps at={leaving ? 'delivery' : 'cart'} hop={leaving} />
            <CartLines short={short} onOpenProduct={onOpenProduct} />
            <View ref={couponPlace} collapsable={false} className="gap-lg">
              <CouponField entry={coupon} />
            </View>
            <CartSummary currency={currency} />
            <CartPromises />
          </>
        )}
      </View>
    </Screen>
  );
}

/** Whether a cart without lines may still get some: the session, the cart or the merge at sign-in is loading. */
function useCartWaits() {
  const { currency, loading, merging } = useCart();
  const { status } = useSession();
  // Lines already at hand win: a cart with a currency doesn't wait, even while it loads again or
  // merges.
  return currency === null && (status === 'loading' || loading || merging);
}

function NoLines({ onBrowse }: Pick<Props, 'onBrowse'>) {
  const { t } = useTranslation();
  const { isError, retry } = useCart();
  const { unreachable, refreshUser } = useSession();
  // The order of these checks keeps the cart from being called empty too early: first whatever is
  // still loading, then an unreachable session, then a failed read of the cart. Only what passes
  // all three is empty.
  if (useCartWaits()) return <RowsSkeleton />;
  // A failed retry is swallowed, since `unreachable` already decides whether this state stays on
  // screen.
  if (unreachable) return <OfflineState onRetry={() => refreshUser().catch(() => null)} />;
  if (isError) return <RetryState icon={ShoppingCart} title={t('cart:readFailed')} onRetry={retry} />;
  return (
    <EmptyState
      icon={ShoppingCart}
      title={t('cart:emptyTitle')}
      description={t('cart:emptyDescription')}
      actionLabel={t('cart:browse')}
      onAction={onBrowse}
    />
  );
}
