import { useEffect, useRef, useState } from 'react';
import { Dimensions, type View } from 'react-native';

import { watchScrolling } from '@/design/rows/scrolling';

/** Whether a view can be seen in the window; the view itself must not be collapsible. */
export function useInWindow() {
  const spot = useRef<View>(null);
  const [shown, setShown] = useState(true);
  useEffect(() => {
    const measure = () =>
      spot.current?.measureInWindow((x, y, width, height) => {
        const window = Dimensions.get('window');
        setShown(height > 0 && y < window.height && y + height > 0 && x < window.width && x + width > 0);
      });
    measure();
    return watchScrolling(measure);
  }, []);
  return { spot, shown };
}
