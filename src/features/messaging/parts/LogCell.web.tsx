import { type RefObject, useLayoutEffect } from 'react';
import { View, type ViewProps } from 'react-native';

/** FlashList recycles rows, so their order in the DOM is random. Chromium gives Tab and screen readers the order set here. */
export function LogCell({ index, ref, ...props }: ViewProps & { index: number; ref: RefObject<View | null> }) {
  useLayoutEffect(() => {
    const cell = ref.current as unknown as HTMLElement;
    cell.parentElement?.style.setProperty('reading-flow', 'source-order');
    cell.style.setProperty('reading-order', String(index));
  }, [index, ref]);

  return <View ref={ref} {...props} />;
}
