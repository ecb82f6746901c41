import { useWindowDimensions, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { useAppColors } from '@/design/theme/useAppColors';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { BRAND_GRADIENT } from '@/design/tokens/brand';
import { withAlpha } from '@/design/tokens/colors';
import { gradient } from '@/ui/model/gradient';

const REACH = 420;
/** From here on the colour fades. */
const FULL = 0.32 * REACH;

type Props = {
  /** The page's own colour in place of the brand's. */
  tint?: SharedValue<string>;
  /** The padding that it reaches over. */
  side: number;
};

/** Lies behind the top of a hero's content and, for whoever pulls that down, above it. */
export function HeroGround({ tint, side }: Props) {
  const { height } = useWindowDimensions();
  const { background } = useAppColors();
  const [top, deep] = BRAND_GRADIENT[useThemeMode().mode];
  const place = { top: -height, height: height + REACH, left: -side, right: -side };
  const fade = tint
    ? `${withAlpha(background, 0)} ${height + FULL}px`
    : `${top} ${height}px, ${deep} ${height + FULL}px`;

  return (
    <View className="pointer-events-none absolute" style={place}>
      {tint && <Tint color={tint} />}
      <View className="absolute inset-0" style={gradient(`linear-gradient(180deg, ${fade}, ${background} 100%)`)} />
    </View>
  );
}

/** A ground whose colour glides. */
export function Tint({ color }: { color: SharedValue<string> }) {
  const style = useAnimatedStyle(() => ({ backgroundColor: color.get() }));
  return <Animated.View className="pointer-events-none absolute inset-0" style={style} />;
}
