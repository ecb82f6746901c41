import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Pressable } from '@/design/buttons/Pressable';
import { useDip } from '@/design/buttons/useDip';
import { CountBubble } from '@/design/feedback/CountBubble';
import { HStack } from '@/design/HStack';
import { useAppColors } from '@/design/theme/useAppColors';
import { FLOATING } from '@/design/tokens/boxes';
import { glyph, spacing } from '@/design/tokens/scales';
import { SOLID } from '@/design/tokens/tones';
import { LandingPlace, useCartFlight } from '@/features/cart/parts/CartFlight';
import { CART_SECTION } from '@/shell/frame/dock';
import { spokenSection } from '@/shell/tabs/sections';
import { ownsScreen, type TabItem } from '@/shell/tabs/tabs';

type Props = { items: TabItem[]; active?: string; onSelect: (section: string) => void };

export function TabBar({ items, active, onSelect }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      role="navigation"
      className="items-center bg-app-background px-sm pt-xs"
      style={{ paddingBottom: Math.max(bottom, spacing.sm) }}
    >
      <HStack role="tablist" className={`w-full max-w-measure-form p-xs ${FLOATING}`}>
        {items.map((item) => (
          <Tab key={item.key} item={item} selected={ownsScreen(item, active)} onPress={() => onSelect(item.key)} />
        ))}
      </HStack>
    </View>
  );
}

function Tab({ item, selected, onPress }: { item: TabItem; selected: boolean; onPress: () => void }) {
  const { onSolid, textMuted } = useAppColors();
  const { icon: Icon, count } = item;
  const face = (
    <View>
      <Icon size={glyph.xxl} color={selected ? onSolid : textMuted} />
      <CountBubble count={count} />
    </View>
  );
  return (
    <Pressable
      role="tab"
      aria-selected={selected}
      aria-label={spokenSection(item)}
      onPress={onPress}
      className={`min-w-0 flex-1 items-center rounded-full px-xs py-md ${selected ? SOLID.primary : 'data-[hover=true]:bg-app-surface-variant'}`}
    >
      {item.key === CART_SECTION ? <CartLanding>{face}</CartLanding> : face}
    </Pressable>
  );
}

/** The cart's icon, where a product's picture lands after "Agregar". */
function CartLanding({ children }: { children: ReactNode }) {
  const flight = useCartFlight();
  const landings = flight?.tabLandings ?? 0;
  const seen = useRef(landings);
  const { dip, style } = useDip();
  const land = useEffectEvent(dip);

  useEffect(() => {
    if (landings === seen.current) return;
    seen.current = landings;
    land();
  }, [landings]);

  return (
    <Animated.View style={style}>
      <LandingPlace register={flight?.dockTab}>{children}</LandingPlace>
    </Animated.View>
  );
}
