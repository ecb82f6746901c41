import { hide as hideNativeSplash } from 'expo-splash-screen';
import { useEffect, useState } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { BRAND_NAME } from '@/design/tokens/brand';
import { motion } from '@/design/tokens/motion';
import { markLaunched, whenDrawn } from '@/shell/launch/launch';
import { MovingName } from '@/shell/launch/MovingName';
import { SplashTwin } from '@/shell/launch/SplashTwin';
import { useIsCovered } from '@/ui/model/openOverlays';

const { fast, slow } = motion.duration;
/** How long the splash stays at least, and how much longer it waits for the page at most. */
const HOLD = slow * 3;
const WAIT = slow * 12;
const WIPE = fast * 10;
const LEAVE = slow * 2;
const SAFETY = (HOLD + WAIT + WIPE + LEAVE) * 2;

/** Replaces the native splash, animates the brand's name once, and fades out over the page. */
export function LaunchIntro() {
  const reduced = useReducedMotion();
  const [standing, setStanding] = useState(!reduced);
  const wiped = useSharedValue(0);
  const left = useSharedValue(0);
  useIsCovered(standing); // hides the page below from keys and screen readers, too

  useEffect(() => {
    if (!standing) {
      hideNativeSplash();
      markLaunched();
      return;
    }
    const finish = () => setStanding(false);
    return schedule(() => {
      wiped.set(withTiming(1, { duration: WIPE, easing: EASE.linear }));
      left.set(
        withDelay(
          WIPE,
          withTiming(1, { duration: LEAVE, easing: EASE.inOut }, () => {
            'worklet';
            scheduleOnRN(finish);
          }),
        ),
      );
    }, finish);
  }, [standing, wiped, left]);

  const leaving = useAnimatedStyle(() => ({ opacity: 1 - left.get() }));
  if (!standing) return null;
  return (
    <Animated.View
      accessibilityLabel={BRAND_NAME}
      needsOffscreenAlphaCompositing
      className="absolute inset-0"
      style={leaving}
    >
      <SplashTwin onShown={hideNativeSplash}>
        <MovingName progress={wiped} />
      </SplashTwin>
    </Animated.View>
  );
}

/** Calls `begin` after the splash, and `finish` much later, in case the animation never reports its end. */
function schedule(begin: () => void, finish: () => void) {
  let begun = false;
  let stopWaiting = () => {};
  const beginOnce = () => {
    if (!begun) begin();
    begun = true;
  };
  const held = () => {
    hideNativeSplash(); // in case the lockup hasn't loaded
    stopWaiting = whenDrawn(beginOnce);
  };
  const timers = [setTimeout(held, HOLD), setTimeout(beginOnce, HOLD + WAIT), setTimeout(finish, SAFETY)];
  return () => {
    timers.forEach(clearTimeout);
    stopWaiting();
    markLaunched(); // also if the app crashes meanwhile
  };
}
