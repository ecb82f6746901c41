import { createContext, use, useEffect, useRef, useState } from 'react';
import { Dimensions, type View } from 'react-native';

import { watchScrolling } from '@/design/rows/scrolling';

/** Whether a row lies over the middle of the window, from the first scrolling on. */
export function useCenterLift() {
  const spot = useRef<View>(null);
  const [lifted, setLifted] = useState(false);
  useEffect(
    () =>
      watchScrolling(() =>
        spot.current?.measureInWindow((_x, y, _width, height) => {
          const middle = Dimensions.get('window').height / 2;
          setLifted(height > 0 && y <= middle && y + height >= middle);
        }),
      ),
    [],
  );
  return { spot, lifted };
}

/** Tells the cards of a row that it is lifted. */
export const RowLift = createContext(false);

export const useRowLift = () => use(RowLift);
