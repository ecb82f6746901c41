import { createContext, use, useEffect, useRef, useState } from 'react';
import { Dimensions, type View } from 'react-native';

import { useLive } from '@/design/live/useLive';
import { watchScrolling } from '@/design/rows/scrolling';

/** Whether a row is in the middle of the screen. False until somebody scrolls. */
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

/** Whether the row around a card is lifted. */
export const RowLift = createContext(false);

export const useRowLift = () => use(RowLift);
