import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Dimensions, View } from 'react-native';

import { useLive } from '@/design/live/useLive';
import { watchScrolling } from '@/design/rows/scrolling';

type Props = {
  /** About how high it will be, in layout units, so that what lies below is neither drawn too soon nor moved. */
  room: number;
  children: ReactNode;
};

/** Draws what it holds once that is a windowful away, or two while somebody scrolls, and keeps room for it until then. */
export function Near({ room, children }: Props) {
  const spot = useRef<View>(null);
  const [near, setNear] = useState(false);
  const live = useLive(); // measuring a covered page would have a browser lay it out
  useEffect(() => {
    if (near || !live) return;
    const measure = (scrolling: boolean) =>
      spot.current?.measureInWindow((_x, y, _width, height) => {
        const windows = scrolling ? 3 : 2; // from the top of the one on view
        if (height > 0 && y < windows * Dimensions.get('window').height) setNear(true);
      });
    measure(false);
    return watchScrolling(measure);
  }, [near, live]);
  return near ? children : <View ref={spot} collapsable={false} style={{ height: room }} />;
}
