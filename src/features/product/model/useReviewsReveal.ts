import { useState } from 'react';
import { type LayoutChangeEvent, Platform } from 'react-native';

/** Keeps the reviews in view while what stands above them changes its height, until the shopper takes over. */
export function useReviewsReveal(asked: boolean) {
  const [following, setFollowing] = useState(asked);
  const [top, setTop] = useState<number>();
  const stop = () => setFollowing(false);

  return {
    at: following ? top : undefined,
    /** For all that stands above them: a browser reports a view's new size, but not its new place. */
    onAboveLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      if (following) setTop(nativeEvent.layout.height);
    },
    /** For a view around the whole page. */
    watch: Platform.OS === 'web' ? { onPointerDown: stop, onWheel: stop, onKeyDown: stop } : { onTouchStart: stop },
  };
}
