import { useWindowDimensions, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { useAppColors } from '@/design/theme/useAppColors';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { BRAND_GRADIENT } from '@/design/tokens/brand';
import { withAlpha } from '@/design/tokens/colors';
import { gradient } from '@/ui/model/gradient';

const REACH = 420;
/** Where the colour begins to fade. */
const FULL = 0.32 * REACH;

type Props = {
  /** Replaces the brand's colour. */
  tint?: SharedValue<string>;
  /** The content's horizontal padding, which it covers too. */
  side: number;
};

/** The coloured background behind the top of a hero's content, and above it for pull-to-refresh. */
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

/** A background with an animated colour. */
export function Tint({ color }: { color: SharedValue<string> }) {
  const style = useAnimatedStyle(() => ({ backgroundColor: color.get() }));
  return <Animated.View className="pointer-events-none absolute inset-0" style={style} />;
}
