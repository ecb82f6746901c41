/*
 * Runs a motion on the element behind a view, after translating it into keyframes for
 * `element.animate`. A null motion leaves a plain view.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import type { Motion } from '@/mascot/idle';
import type { MovingProps } from '@/mascot/Moving';

/** Uses the browser's animation API: CSS animations would fire an event at the end of every cycle. */
export function Moving({ style, motion, children }: MovingProps) {
  const view = useRef<View>(null);
  // The effect depends on this text, not on the object: callers build new motion objects at each
  // render, and comparing those would restart the animation every time.
  const wanted = JSON.stringify(motion);

  useEffect(() => {
    const wantedMotion: Motion | null = JSON.parse(wanted);
    if (!wantedMotion) return;
    const element = view.current as unknown as HTMLElement;
    const animation = element.animate(framesOf(wantedMotion), {
      duration: wantedMotion.animationDuration,
      delay: wantedMotion.animationDelay,
      direction: wantedMotion.animationDirection,
      iterations: Infinity,
    });
    return () => animation.cancel();
  }, [wanted]);

  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}

function framesOf({ animationName, animationTimingFunction }: Motion): Keyframe[] {
  // A key can name several moments: "0%, 15%" gives two equal frames, at 0 and 0.15. A frame's own
  // easing wins over that of the motion.
  const frames = Object.entries(animationName).flatMap(([when, frame]) =>
    when.split(',').map((percent) => ({
      offset: parseFloat(percent) / 100,
      easing: frame.animationTimingFunction ?? animationTimingFunction,
      transform: frame.transform
        .flatMap(Object.entries)
        .map(([name, value]) => `${name}(${value})`)
        .join(' '),
    })),
  );
  // `animate` rejects offsets that go down, and a key such as "0%, 100%" puts 1 before 0.25.
  return frames.sort((one, other) => one.offset - other.offset);
}
