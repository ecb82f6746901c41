/*
 * Plays the wordmark like a film strip: a sheet of pictures slides behind a window the size of one
 * frame, and `progress` from 0 to 1 picks the cell. The sizes are computed once from the drawing's
 * units, so that the window lies over the name in the static lockup. Both styles read shared
 * values, so frames advance without another render.
 */
import { Image, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import { useThemeMode } from '@/design/theme/useThemeMode';
import { LOCKUP_BOX, SPLASH_LOCKUP_WIDTH, WORDMARK_FRAMES } from '@/shell/launch/splashArt';

const SHEET = {
  light: require('../../../assets/splash-wipe.webp'),
  dark: require('../../../assets/splash-wipe-dark.webp'),
};

const { area, count, columns } = WORDMARK_FRAMES;
/**
 * Layout units for each unit of the drawing: 188 / 300, about 0.627.
 */
const scale = SPLASH_LOCKUP_WIDTH / LOCKUP_BOX.width;
const frame = { width: area.width * scale, height: area.height * scale };
/**
 * Measured from the lockup's corner: left is (82 - 8) * 0.627, about 46, and top is 0.
 */
const AREA = { ...frame, left: (area.x - LOCKUP_BOX.x) * scale, top: (area.y - LOCKUP_BOX.y) * scale };
const ALL = { width: frame.width * columns, height: frame.height * Math.ceil(count / columns) };

/** The animated brand name. It covers the static one in the splash as soon as `progress` is above 0. */
export function MovingName({ progress }: { progress: SharedValue<number> }) {
  const { mode } = useThemeMode();
  const loaded = useSharedValue(false);

  // Before the sheet has loaded, the opaque window would hide the static name behind an empty box.
  const shown = useAnimatedStyle(() => ({ opacity: loaded.get() && progress.get() > 0 ? 1 : 0 }));
  const moved = useAnimatedStyle(() => {
    // Progress 0.5 gives 35.5, rounded to 36: column 0, row 4. With `count - 1`, progress 1 ends
    // on the last cell, 71, and not past the sheet.
    const index = Math.round(progress.get() * (count - 1));
    const [column, row] = [index % columns, Math.floor(index / columns)];
    return { transform: [{ translateX: -column * frame.width }, { translateY: -row * frame.height }] };
  });

  return (
    <View className="absolute inset-0 items-center justify-center">
      <View style={{ width: SPLASH_LOCKUP_WIDTH, height: LOCKUP_BOX.height * scale }}>
        <Animated.View className="absolute overflow-hidden bg-app-background" style={[AREA, shown]}>
          <Animated.View style={[ALL, moved]}>
            <Image
              source={SHEET[mode]}
              fadeDuration={0}
              resizeMethod="none" // Android halves a picture wider than 2048 pixels
              resizeMode="stretch"
              onLoad={() => loaded.set(true)}
              style={ALL}
            />
          </Animated.View>
        </Animated.View>
      </View>
    </View>
  );
}
