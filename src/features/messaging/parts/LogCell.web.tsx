import { type RefObject, useLayoutEffect } from 'react';
import { View, type ViewProps } from 'react-native';

/** Recycled rows stand in the page in any order; this tells Tab and screen readers the true one, in Chromium. */
export function LogCell({ index, ref, ...props }: ViewProps & { index: number; ref: RefObject<View | null> }) {
  useLayoutEffect(() => {
    const cell = ref.current as unknown as HTMLElement;
    cell.parentElement?.style.setProperty('reading-flow', 'source-order');
    cell.style.setProperty('reading-order', String(index));
  }, [index, ref]);

  return <View ref={ref} {...props} />;
}
