import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { Text, type TextProps } from '@/design/Text';

/** Browsers have no such text: it is measured at its full size, and again whenever its room changes. */
export function FitText(props: TextProps) {
  const room = useRef<View>(null);
  const { children } = props;

  useLayoutEffect(() => {
    const box = room.current as unknown as HTMLElement;
    const line = box.firstElementChild as HTMLElement;
    const fit = () => {
      line.style.fontSize = '';
      // Small letters are set on whole pixels, so a first try may still be too wide.
      for (let tries = 0; tries < 2 && line.scrollWidth > line.clientWidth; tries++) {
        const share = line.clientWidth / line.scrollWidth;
        line.style.fontSize = `${Math.floor(parseFloat(getComputedStyle(line).fontSize) * share)}px`;
      }
    };
    const observer = new ResizeObserver(fit);
    observer.observe(box);
    return () => observer.disconnect();
  }, [children]);

  return (
    <View ref={room}>
      <Text {...props} numberOfLines={1} />
    </View>
  );
}
