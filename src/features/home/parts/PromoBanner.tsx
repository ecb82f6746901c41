/*
 * Draws a wide, pressable banner that can show a fixed promotion or a series of offers. The caller
 * passes the next offer as new props, and the parts animate the change: the texts and the tile
 * swap, and the new picture drops in behind them. The backdrop lies under the content, takes its
 * size from it and lets touches through. The price row and the reserved text height are there only
 * with a `spotlight`.
 */
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { savedPercent } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { Press } from '@/design/buttons/Press';
import { HStack } from '@/design/HStack';
import { type LoopStep, LoopView, useLoop } from '@/design/motion/useLoop';
import { useTrail } from '@/design/motion/useTrail';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { useThemeMode } from '@/design/theme/useThemeMode';
import { FIGURE_SQUARE } from '@/design/tokens/boxes';
import { BRAND_GRADIENT } from '@/design/tokens/brand';
import { motion } from '@/design/tokens/motion';
import { column, glyph, spacing } from '@/design/tokens/scales';
import { typeScale } from '@/design/tokens/type';
import { VStack } from '@/design/VStack';
import { BANNER_SUBTITLE_LINES, BANNER_TITLE_LINES, bannerTitleSize } from '@/features/catalogue/rules/banners';
import { CutTag } from '@/features/productTags/parts/CutTag';
import { PriceTag } from '@/features/productTags/parts/PriceTag';
import { Gleam } from '@/ui/effects/Gleam';
import { Nudge } from '@/ui/effects/Nudge';
import { Swap } from '@/ui/effects/Swap';
import { useEntrance } from '@/ui/effects/useEntrance';
import { gradient } from '@/ui/model/gradient';
import { Picture } from '@/ui/pictures/Picture';
import { Money } from '@/ui/summary/Money';

/** The opacity of the brand's colours over the picture. */
const BANNER_VEIL = 0.85;
/**
 * The title's and subtitle's full line counts plus the gap between them. `spacing.xs` stands for
 * the subtitle's `mt-xs`, so the two must change together.
 */
const LONGEST_TEXTS =
  BANNER_TITLE_LINES * typeScale.title.lineHeight + spacing.xs + BANNER_SUBTITLE_LINES * typeScale.label.lineHeight;
const SLOW = 4 * motion.duration.slow;
/**
 * Up by the drift and back to 0. The last step ends where the loop starts, so that it repeats
 * without a jump.
 */
const DRIFT: LoopStep[] = [
  { to: -motion.shift.drift, duration: SLOW, curve: 'inOut' },
  { to: 0, duration: SLOW, curve: 'inOut' },
];

/**
 * `key` tells one offer from the next, so the texts swap even if two offers share a title. A null
 * `compareAt` means that there is no earlier price to strike through.
 */
type Spotlight = { key: string; price: string; compareAt: string | null; currency: string };

type Props = {
  title: string;
  subtitle: string | null;
  /**
   * Used twice, behind the texts and in the tile at the side. With null the tile is left out and
   * the backdrop is the plain gradient.
   */
  imageUrl: string | null;
  /** The offer that the banner shows, if any. */
  spotlight?: Spotlight;
  onPress: () => void;
};

export function PromoBanner({ title, subtitle, imageUrl, spotlight, onPress }: Props) {
  const { t } = useTranslation();
  const { textInverse } = useAppColors();
  // High enough for the longest texts, so that the page doesn't jump when the next offer comes.
  const room = spotlight && { minHeight: LONGEST_TEXTS };
  return (
    <Press role="link" aria-label={title} onPress={onPress} className="overflow-hidden rounded-xl shadow-sm">
      <Backdrop imageUrl={imageUrl} />
      <HStack className="items-center gap-md p-lg">
        <VStack className="min-w-0 flex-1 gap-sm">
          <View style={room}>
            <Swap of={spotlight?.key ?? title}>
              <Text
                size={bannerTitleSize(title, Boolean(spotlight))}
                numberOfLines={BANNER_TITLE_LINES}
                className="text-app-text-inverse"
              >
                {title}
              </Text>
              {subtitle ? (
                <Text size="label" numberOfLines={BANNER_SUBTITLE_LINES} className="mt-xs text-app-text-inverse">
                  {subtitle}
                </Text>
              ) : null}
            </Swap>
          </View>
          {spotlight && <OfferPrice offer={spotlight} />}
          <HStack className="items-center gap-xs">
            <Text size="label" className="text-app-text-inverse">
              {t('home:bannerAction')}
            </Text>
            <Nudge>
              <ArrowRight size={glyph.sm} color={textInverse} />
            </Nudge>
          </HStack>
        </VStack>
        {imageUrl ? <DriftingTile uri={imageUrl} /> : null}
      </HStack>
    </Press>
  );
}

function OfferPrice({ offer: { price, compareAt, currency } }: { offer: Spotlight }) {
  // The cut and the struck price appear together or not at all: with no percentage to show, the
  // offer has just its price.
  const percent = savedPercent(price, compareAt);
  return (
    <HStack className="flex-wrap items-center gap-xs">
      <PriceTag amount={price} currency={currency} className="text-app-text-inverse" />
      {percent !== null && compareAt !== null && (
        <>
          <View>
            <CutTag size="md" percent={percent} />
          </View>
          <Money struck tone="inverse" amount={compareAt} currency={currency} />
        </>
      )}
    </HStack>
  );
}

/** The picture, tinted with the brand's colours. A new one drops in over the last. */
function Backdrop({ imageUrl }: { imageUrl: string | null }) {
  const [from, to] = BRAND_GRADIENT[useThemeMode().mode];
  // `before` is the picture shown until now. It stays underneath, so that the banner isn't bare
  // while the new one drops in.
  const { now, before } = useTrail(imageUrl);
  // A drop starts one banner height above its place, so it needs the measured height. Until the
  // first layout gives one, a picture is shown in its place without moving.
  const [height, setHeight] = useState(0);
  // The key gives each picture its own `Drop`, so that the next one starts from the top instead of
  // changing the image of one that has already landed.
  const current = (uri: string) =>
    before && height > 0 ? <Drop key={uri} uri={uri} height={height} /> : <Layer uri={uri} />;
  // Later children cover earlier ones: last picture, new picture, colour veil, then the circle and
  // the gleam. The veil must come after both pictures to keep the light texts readable. Without a
  // picture it is fully opaque.
  return (
    <View
      className="pointer-events-none absolute inset-0"
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {before ? <Layer uri={before} /> : null}
      {now ? current(now) : null}
      <View
        className="absolute inset-0"
        style={{ opacity: now ? BANNER_VEIL : 1, ...gradient(`linear-gradient(to bottom right, ${from}, ${to})`) }}
      />
      <View className={`absolute -top-xl -right-xl rounded-full bg-app-text-inverse/10 ${FIGURE_SQUARE.xxl}`} />
      <Gleam />
    </View>
  );
}

function Layer({ uri }: { uri: string }) {
  return (
    <View className="absolute inset-0">
      <Picture uri={uri} />
    </View>
  );
}

function Drop({ uri, height }: { uri: string; height: number }) {
  const entrance = useEntrance(uri, SLOW);
  // At an entrance of 0 the picture is a whole height above its place, at 1 it is in place. With a
  // height of 200, an entrance of 0.5 gives (0.5 - 1) * 200 = -100. The banner's `overflow-hidden`
  // cuts off what is still above it.
  const falling = useAnimatedStyle(() => ({ transform: [{ translateY: (entrance.get() - 1) * height }] }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, falling]}>
      <Picture uri={uri} />
    </Animated.View>
  );
}

function DriftingTile({ uri }: { uri: string }) {
  // The loop moves the outer view and the swap works inside it, so the tile drifts on without a
  // break when its picture changes.
  const drift = useLoop(0, DRIFT);
  return (
    <LoopView style={{ width: column.md, transform: [{ translateY: drift }] }}>
      <Swap of={uri}>
        <View className="aspect-square w-full rounded-lg bg-app-surface p-sm shadow-md">
          <View className="flex-1 overflow-hidden rounded-md">
            <Picture uri={uri} fit="contain" />
          </View>
        </View>
      </Swap>
    </LoopView>
  );
}
