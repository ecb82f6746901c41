import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Dimensions, View } from 'react-native';

import { useLive } from '@/design/live/useLive';
import { watchScrolling } from '@/design/rows/scrolling';

type Props = {
  /** The expected height of the content, in points: reserved until it is mounted. */
  height: number;
  children: ReactNode;
};

/** Mounts its content only when it is less than one window height below the visible part, or two while scrolling. */
export function LazyMount({ height, children }: Props) {
  const placeholder = useRef<View>(null);
  const [near, setNear] = useState(false);
  const live = useLive(); // measuring a covered page would have a browser lay it out
  useEffect(() => {
    if (near || !live) return;
    const measure = (scrolling: boolean) =>
      placeholder.current?.measureInWindow((_x, top, _width, laidOut) => {
        const windows = scrolling ? 3 : 2; // counted from the top of the visible one
        if (laidOut > 0 && top < windows * Dimensions.get('window').height) setNear(true);
      });
    measure(false);
    return watchScrolling(measure);
  }, [near, live]);
  return near ? children : <View ref={placeholder} collapsable={false} style={{ height }} />;
}
