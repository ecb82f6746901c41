import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { Text, type TextProps } from '@/design/Text';

/**
 * Browsers have no `adjustsFontSizeToFit`: this measures the text at full size, and again when its container is
 * resized.
 */
export function FitText(props: TextProps) {
  const room = useRef<View>(null);
  const { children } = props;

  useLayoutEffect(() => {
    const box = room.current as unknown as HTMLElement;
    const line = box.firstElementChild as HTMLElement;
    const fit = () => {
      line.style.fontSize = '';
      // Browsers round the widths of small letters, so the text may still be too wide after the first try.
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
