/*
 * Measures a view when it goes live and again at each notice from `watchScrolling`, including
 * those for a mere change of size. While not live, it keeps the last result.
 */
import { type RefObject, useEffect, useRef, useState } from 'react';
import { Dimensions, type View } from 'react-native';

import { useLive } from '@/design/live/useLive';
import { watchScrolling } from '@/design/rows/scrolling';

/** Whether a view is inside the visible part of the screen. The view needs `collapsable={false}`. */
export function useInWindow(view?: RefObject<View | null>) {
  const own = useRef<View>(null);
  const spot = view ?? own;
  const [shown, setShown] = useState(true);
  const live = useLive();
  useEffect(() => {
    if (!live) return;
    const measure = () =>
      spot.current?.measureInWindow((x, y, width, height) => {
        const window = Dimensions.get('window');
        // Touching an edge isn't enough: with y = -100 and height 100, the sum is 0 and the view
        // counts as hidden.
        setShown(height > 0 && y < window.height && y + height > 0 && x < window.width && x + width > 0);
      });
    measure();
    return watchScrolling(measure);
  }, [live, spot]);
  return { spot, shown };
}
