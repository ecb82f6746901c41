import { useState } from 'react';
import { type LayoutChangeEvent, Platform } from 'react-native';

/** Scrolls to the reviews, and stays there while the content above them loads, until the customer touches the page. */
export function useReviewsReveal(asked: boolean) {
  const [following, setFollowing] = useState(asked);
  const [top, setTop] = useState<number>();
  const stop = () => setFollowing(false);

  return {
    at: following ? top : undefined,
    /** For the view above the reviews. A browser reports changes of size, but not of position. */
    onAboveLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      if (following) setTop(nativeEvent.layout.height);
    },
    /** For the view around the whole page. */
    watch: Platform.OS === 'web' ? { onPointerDown: stop, onWheel: stop, onKeyDown: stop } : { onTouchStart: stop },
  };
}
