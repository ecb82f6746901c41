import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';

import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Press } from '@/design/buttons/Press';
import { useDip } from '@/design/buttons/useDip';
import { CORNER, CountBubble } from '@/design/feedback/CountBubble';
import { Jitter } from '@/design/motion/Jitter';
import { useTotalFlash } from '@/design/motion/useTotalFlash';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { motion } from '@/design/tokens/motion';
import { FOCUS_RING, PRIMARY_FILL } from '@/design/tokens/paints';
import { glyph } from '@/design/tokens/scales';
import { ON_SOLID } from '@/design/tokens/tones';
import { useCart } from '@/features/cart/model/CartProvider';
import { useAwaitingLanding, useCartLandings, useLandedValue } from '@/features/cart/model/landings';
import { useGuestCart } from '@/features/cart/model/useGuestCart';
import { LandingPlace, useCartFlight } from '@/features/cart/parts/CartFlight';
import { Unfold } from '@/features/cart/parts/Unfold';

/** The floating cart button; hidden while the cart is empty. */
export function CartFab({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { onSolid } = useAppColors();
  const { count, currency } = useCart();
  const tally = useCartTally();
  useGuestCart(); // updates a guest's prices
  const flight = useCartFlight();
  const flashing = useTotalFlash(tally.count, motion.duration.ambient);
  const popping = usePop(count);
  if (!count) return null;

  return (
    <Animated.View style={popping}>
      <Press
        accessibilityRole="button"
        accessibilityLabel={t('nav:cartCount', { count: tally.count })}
        onPress={onPress}
        delayLongPress={motion.dwell.hold}
        onLongPress={() => null} // a long press starts a drag, and shouldn't open the cart
        className={`h-badge-xxl min-w-badge-xxl flex-row items-center justify-center rounded-full px-lg shadow-lg ${PRIMARY_FILL} ${FOCUS_RING}`}
      >
        <LandingPlace register={flight?.dock}>
          <ShoppingCart size={glyph.xxl} color={onSolid} />
          <View className={CORNER}>
            <Jitter soft>
              <CountBubble count={tally.count} placement="inline" ring />
            </Jitter>
          </View>
        </LandingPlace>
        <Unfold open={flashing}>
          <Text size="heading" className={`pl-lg tabular-nums ${ON_SOLID}`}>
            {formatMoney(tally.total, currency)}
          </Text>
        </Unfold>
      </Press>
    </Animated.View>
  );
}

/** Pops when a product is added; if its photo flies, when that lands. */
function usePop(count: number) {
  const landings = useCartLandings();
  const awaiting = useAwaitingLanding();
  const seen = useRef({ count, landings });
  const { dip, style } = useDip();
  const pop = useEffectEvent(dip);

  useEffect(() => {
    if (awaiting) return;
    const grown = count > seen.current.count || landings > seen.current.landings;
    seen.current = { count, landings };
    if (grown) pop();
  }, [awaiting, count, landings]);

  return style;
}

type Tally = { count: number; total: number; landings: number };

/** The cart's figures. While a photo flies into the cart they keep their former values, unless the cart was empty. */
function useCartTally(): Tally {
  const { count, productsTotal: total } = useCart();
  const now = { count, total, landings: useCartLandings() };
  const shown = useLandedValue(now, sameTally);
  return shown.count ? shown : now;
}

const sameTally = (one: Tally, other: Tally) =>
  one.count === other.count && one.total === other.total && one.landings === other.landings;
