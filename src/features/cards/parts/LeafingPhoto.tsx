import { useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence, withTiming } from 'react-native-reanimated';

import { EASE } from '@/design/motion/ease';
import { photoStrip, shownIndex, stripFetches, wrapsToFirst } from '@/design/motion/plans/photoStrip';
import { motion } from '@/design/tokens/motion';
import { Picture } from '@/ui/pictures/Picture';

const SLIDE = { duration: 4 * motion.duration.slow, easing: EASE.enter };
const STRIP = { flex: 1, flexDirection: 'row' } as const;

type Props = {
  photos: readonly string[];
  shown: string | undefined;
  /** The first photo didn't load. */
  onError: () => void;
};

/** Slides from photo to photo, always forwards. */
export function LeafingPhoto({ photos, shown, onError }: Props) {
  const [first] = photos;
  const index = shownIndex(photos, shown);
  const [reached, setReached] = useState({ first, index });
  if (reached.first !== first || reached.index < index) setReached({ first, index });
  const { width, slid } = useSlide(first, index, photos.length);

  return (
    <View className="flex-1 overflow-hidden" onLayout={({ nativeEvent }) => width.set(nativeEvent.layout.width)}>
      <Animated.View style={[STRIP, slid]}>
        {photoStrip(photos)
          .filter((_, i) => stripFetches(i, reached.index))
          .map((photo, i) => (
            <View key={i} className="h-full w-full shrink-0">
              <Picture uri={photo} onError={i === 0 ? onError : undefined} />
            </View>
          ))}
      </Animated.View>
    </View>
  );
}

/** Another first photo means that a list has reused this card for another product: jump, don't slide. */
function useSlide(first: string | undefined, index: number, count: number) {
  const width = useSharedValue(0);
  const at = useSharedValue(index);
  const last = useRef({ first, index });

  useLayoutEffect(() => {
    const before = last.current;
    last.current = { first, index };
    if (before.first !== first) at.set(index);
    else if (wrapsToFirst(index, before.index, count))
      at.set(withSequence(withTiming(count, SLIDE), withTiming(0, { duration: 0 })));
    else if (before.index !== index) at.set(withTiming(index, SLIDE));
  }, [at, first, index, count]);

  return { width, slid: useAnimatedStyle(() => ({ transform: [{ translateX: -at.get() * width.get() }] })) };
}
