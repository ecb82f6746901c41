import { useEffect, useState } from 'react';
import { Platform, Pressable } from 'react-native';

import { pressSpot } from '@/design/buttons/pressSpot';

/** How late the second tap of a double one may come, and how far from the first. */
const LATEST = 500;
const REACH = 32;

/** A browser would take the focus out of the dialog's field. */
const KEEP_FOCUS = Platform.OS === 'web' ? { onMouseDown: (event: MouseEvent) => event.preventDefault() } : {};

/** Lies for a moment on the spot where a dialog was opened, so that a double tap neither closes nor answers it. */
export function SecondTapShield() {
  const [spot, setSpot] = useState(pressSpot);

  useEffect(() => {
    const timer = setTimeout(() => setSpot(null), LATEST);
    return () => clearTimeout(timer);
  }, []);

  if (!spot) return null;
  return (
    <Pressable
      {...KEEP_FOCUS}
      accessible={false}
      tabIndex={-1}
      android_disableSound
      style={{ position: 'absolute', left: spot.x - REACH, top: spot.y - REACH, width: 2 * REACH, height: 2 * REACH }}
    />
  );
}
