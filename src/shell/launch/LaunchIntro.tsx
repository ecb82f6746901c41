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
import { useOverlaid } from '@/ui/model/openOverlays';

const { fast, slow } = motion.duration;
/** The splash stands at least so long, and waits at most so much longer for the page. */
const HOLD = slow * 3;
const WAIT = slow * 12;
const WIPE = fast * 10;
const LEAVE = slow * 2;
const SAFETY = (HOLD + WAIT + WIPE + LEAVE) * 2;

/** Takes over from the native splash, lets the brand's name move once, and gives way to the page. */
export function LaunchIntro() {
  const reduced = useReducedMotion();
  const [standing, setStanding] = useState(!reduced);
  const wiped = useSharedValue(0);
  const left = useSharedValue(0);
  useOverlaid(standing); // what lies below is out of reach for keys and screen readers, too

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

/** Calls `begin` when the splash has stood long enough, and `finish` in case the animation never tells its end. */
function schedule(begin: () => void, finish: () => void) {
  let begun = false;
  let stopWaiting = () => {};
  const beginOnce = () => {
    if (!begun) begin();
    begun = true;
  };
  const held = () => {
    hideNativeSplash(); // the lockup may not have loaded
    stopWaiting = whenDrawn(beginOnce);
  };
  const timers = [setTimeout(held, HOLD), setTimeout(beginOnce, HOLD + WAIT), setTimeout(finish, SAFETY)];
  return () => {
    timers.forEach(clearTimeout);
    stopWaiting();
    markLaunched(); // also when the app crashes meanwhile
  };
}
