import { createContext, use, useEffect, useRef, useState } from 'react';
import { Dimensions, type View } from 'react-native';

import { useLive } from '@/design/live/useLive';
import { watchScrolling } from '@/design/rows/scrolling';

/** Whether a row lies over the middle of the window, from the first scrolling on. */
export function useCenterLift() {
  const spot = useRef<View>(null);
  const [lifted, setLifted] = useState(false);
  const live = useLive();
  useEffect(() => {
    if (!live) return;
    return watchScrolling((scrolling) => {
      if (!scrolling) return;
      spot.current?.measureInWindow((_x, y, _width, height) => {
        const middle = Dimensions.get('window').height / 2;
        setLifted(height > 0 && y <= middle && y + height >= middle);
      });
    });
  }, [live]);
  return { spot, lifted };
}

/** Tells the cards of a row that it is lifted. */
export const RowLift = createContext(false);

export const useRowLift = () => use(RowLift);
