import type { ReactNode, Ref } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';

import type { ScrollHandler } from '@/design/rows/scrolling';

export type RailProps = {
  ref?: Ref<ScrollView>;
  /** From the start of one child to that of the next; with it the rail comes to rest child by child. */
  stride?: number;
  /** A fling goes no further than the next child, as in a gallery. */
  paged?: boolean;
  onScroll?: ScrollHandler;
  onDragStart?: () => void;
  onDragEnd?: () => void;
  /** It has come to rest at this offset. */
  onRest?: (offset: number) => void;
  className?: string;
  contentContainerClassName?: string;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A row that scrolls sideways. */
export function Rail({ stride, paged, onDragStart, onDragEnd, onRest, ...rest }: RailProps) {
  return (
    <ScrollView
      {...rest}
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      snapToInterval={stride}
      decelerationRate={stride ? 'fast' : 'normal'}
      disableIntervalMomentum={paged}
      onScrollBeginDrag={onDragStart}
      onScrollEndDrag={onDragEnd}
      onMomentumScrollEnd={onRest && (({ nativeEvent }) => onRest(nativeEvent.contentOffset.x))}
    />
  );
}
