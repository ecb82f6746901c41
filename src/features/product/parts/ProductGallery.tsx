import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ZoomIn from 'lucide-react-native/icons/zoom-in';
import { type Ref, useEffect, useRef, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { accessibilitySelected } from '@/design/buttons/accessibilityState';
import { IconButton } from '@/design/buttons/IconButton';
import { Pressable } from '@/design/buttons/Pressable';
import { HStack } from '@/design/HStack';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { useTurning } from '@/design/motion/useTurning';
import { useAppColors } from '@/design/theme/useAppColors';
import { BADGE_SQUARE } from '@/design/tokens/boxes';
import { motion } from '@/design/tokens/motion';
import { accentFor } from '@/design/tokens/paints';
import { glyph } from '@/design/tokens/scales';
import { Rail } from '@/features/cards/parts/Rail';
import { usePictureFailure } from '@/ui/model/usePictureFailure';
import { ImagePeek } from '@/ui/pictures/ImagePeek';
import { PhotoPlaceholder } from '@/ui/pictures/PhotoPlaceholder';
import { Picture } from '@/ui/pictures/Picture';

type Props = {
  images: string[];
  /** Small versions, which product cards may have loaded already. Shown until the photos arrive. */
  thumbnails: string[];
  shown: number;
  onShow: (index: number) => void;
  onOffer: boolean;
  /** The view from which the photo flies into the cart. */
  frame: Ref<View>;
};

/** The largest width, as a share of the window's height, so that name and price are in view below it in a wide window. */
const TALLEST = 0.6;

/** The product's photos. They change by themselves, and a press opens the image viewer. */
export function ProductGallery({ images, thumbnails, shown, onShow, onOffer, frame }: Props) {
  const reduced = useReducedMotion();
  const { height } = useWindowDimensions();
  const [width, setWidth] = useState(0);
  const [dragging, setDragging] = useState(false);
  const [peeked, setPeeked] = useState<string | null>(null);
  const pager = usePagerAt(shown, width);
  const count = images.length;
  useTurning(count, shown, onShow, peeked !== null || dragging || !width || reduced, motion.dwell.rotate);

  return (
    <View
      ref={frame}
      collapsable={false}
      className="aspect-[4/3] w-full self-center overflow-hidden rounded-lg bg-app-surface-variant"
      style={{ maxWidth: height * TALLEST }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {count === 0 ? (
        <PhotoPlaceholder size="xl" />
      ) : (
        <>
          <Rail
            ref={pager}
            paged
            stride={width}
            onDragStart={() => setDragging(true)}
            onDragEnd={() => setDragging(false)}
            onRest={(offset) => width > 0 && onShow(Math.round(offset / width))}
            className="flex-1"
            // In per cent, so that it is laid out before `width` is known: until then Android ignores `scrollTo`.
            contentContainerStyle={{ width: `${count * 100}%` }}
          >
            {images.map((uri, index) => (
              <View key={index} className="flex-1">
                <Photo
                  uri={uri}
                  thumbnail={thumbnails[index]}
                  index={index + 1}
                  count={count}
                  onPress={() => setPeeked(uri)}
                />
              </View>
            ))}
          </Rail>
          <Controls count={count} shown={shown} onShow={onShow} onOffer={onOffer} />
          <ImagePeek isOpen={peeked !== null} url={peeked ?? ''} gallery={images} onClose={() => setPeeked(null)} />
        </>
      )}
    </View>
  );
}

/** Scrolls the gallery to a photo: animated if that is another one, at once if only the width has changed. */
function usePagerAt(page: number, width: number) {
  const pager = useRef<ScrollView>(null);
  const lastWidth = useRef(width);
  const reduced = useReducedMotion();
  useEffect(() => {
    pager.current?.scrollTo({ x: page * width, animated: !reduced && width === lastWidth.current });
    lastWidth.current = width;
  }, [page, width, reduced]);
  return pager;
}

type PhotoProps = { uri: string; thumbnail?: string; index: number; count: number; onPress: () => void };

function Photo({ uri, thumbnail, index, count, onPress }: PhotoProps) {
  const { t } = useTranslation();
  const { failed, onError } = usePictureFailure(uri);
  if (failed) return <PhotoPlaceholder size="xl" />;
  return (
    <Pressable role="button" aria-label={t('product:zoom')} onPress={onPress} className="flex-1">
      <Picture uri={uri} placeholder={thumbnail} label={t('product:image', { index, count })} onError={onError} />
    </Pressable>
  );
}

function Controls({ count, shown, onShow, onOffer }: Pick<Props, 'shown' | 'onShow' | 'onOffer'> & { count: number }) {
  const { t } = useTranslation();
  const { text } = useAppColors();
  const turn = (step: number) => onShow((shown + step + count) % count);
  return (
    <>
      <View
        className={`pointer-events-none absolute top-sm right-sm items-center justify-center rounded-full bg-app-surface shadow-md ${BADGE_SQUARE.md}`}
      >
        <ZoomIn size={glyph.md} color={text} />
      </View>
      {count > 1 && (
        <HStack pointerEvents="box-none" className="absolute inset-0 items-center justify-between px-sm">
          <IconButton tone="floating" icon={ChevronLeft} label={t('previous')} onPress={() => turn(-1)} />
          <IconButton tone="floating" icon={ChevronRight} label={t('next')} onPress={() => turn(1)} />
        </HStack>
      )}
      <HStack pointerEvents="box-none" className="absolute inset-x-0 bottom-0 flex-wrap justify-center">
        {Array.from({ length: count }, (_, index) => (
          <Pressable
            key={index}
            role="button"
            aria-label={t('product:image', { index: index + 1, count })}
            {...accessibilitySelected(index === shown)}
            onPress={() => onShow(index)}
            className="px-xs py-md"
          >
            <View
              className={`h-dot-md rounded-full ${index === shown ? `w-xl ${accentFor(onOffer).fill}` : 'w-dot-md bg-app-text-muted/50'}`}
            />
          </Pressable>
        ))}
      </HStack>
    </>
  );
}
