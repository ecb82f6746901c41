import type { ReactNode, Ref } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';

import type { ScrollHandler } from '@/design/rows/scrolling';

export type RailProps = {
  ref?: Ref<ScrollView>;
  /** The width of a child with its gap. With it, the rail snaps to the start of a child. */
  stride?: number;
  /** A swipe moves by one child at most, as in a gallery. */
  paged?: boolean;
  onScroll?: ScrollHandler;
  onDragStart?: () => void;
  onDragEnd?: () => void;
  /** Gets the offset when the scrolling ends. */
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
