/*
 * Shows pictures, placeholders, store faces and avatars with sources that load, fail, are absent
 * or need a session. The addresses are constants shared by the samples, so the same source can be
 * compared across components. One group steps through the sources in place, to show how a mounted
 * view copes with a change.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { API_BASE_URL } from '@/core/config';
import { ActionButton } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { FIGURE_SQUARE } from '@/design/tokens/boxes';
import { badgeSize, type BadgeSize, figure, type FigureSize } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { useApiImage } from '@/ui/model/useApiImage';
import { Avatar } from '@/ui/pictures/Avatar';
import { PhotoPlaceholder } from '@/ui/pictures/PhotoPlaceholder';
import { Picture } from '@/ui/pictures/Picture';
import { ProductCover } from '@/ui/pictures/ProductCover';
import { StoreFace } from '@/ui/pictures/StoreFace';

/**
 * `picture('none')` gives `/pictures/none.svg` after the base URL. That address is the failing
 * source for the samples below.
 */
const picture = (name: string) => `${API_BASE_URL}/pictures/${name}.svg`;
const PHOTO = picture('croissant-e0a04a-0');
const LOGO = picture('sunflower-f08a2c-logo');
const FAILING = picture('none');
/** Only visible to signed-in users. */
const PROTECTED = '/api/files/download?scope=private&path=foto.svg';

export function PicturesSection() {
  // The protected path goes through this hook and not straight into `Picture`. Its result is
  // spread as props, and as long as there is none the frame stays empty.
  const own = useApiImage(PROTECTED);
  // "con copia" loads an address with `?side=700` and gives the plain one as placeholder. Sizes
  // are read from the keys of the scales, so a size added there appears here unasked; the casts
  // are needed because `Object.keys` returns plain strings. The `xs` store face gets no logo, and
  // the two hero faces compare a missing logo with a failing one under the same seed.
  return (
    <VStack className="gap-lg">
      <HStack className="flex-wrap gap-md">
        <Framed name="cover">
          <Picture uri={PHOTO} label="Un croissant" />
        </Framed>
        <Framed name="contain">
          <Picture uri={PHOTO} fit="contain" />
        </Framed>
        <Framed name="con copia">
          <Picture uri={`${PHOTO}?side=700`} placeholder={PHOTO} />
        </Framed>
        <Framed name="falla">
          <Picture uri={FAILING} />
        </Framed>
        <Framed name="protegida">{own && <Picture {...own} label="Una foto protegida" />}</Framed>
      </HStack>
      <ChangingPictures />
      <HStack className="flex-wrap items-end gap-md">
        {(Object.keys(figure) as FigureSize[]).map((size) => (
          <View key={size} className={`overflow-hidden rounded-md ${FIGURE_SQUARE[size]}`}>
            <PhotoPlaceholder size={size} />
          </View>
        ))}
        <ProductCover url={PHOTO} />
        <ProductCover url={null} />
      </HStack>
      <HStack className="flex-wrap items-end gap-md">
        {(Object.keys(badgeSize) as BadgeSize[]).map((size) => (
          <StoreFace key={size} face={size === 'xs' ? null : LOGO} seed="panaderia-sol" size={size} />
        ))}
        <StoreFace face={null} seed="panaderia-sol" size="hero" />
        <StoreFace face={FAILING} seed="panaderia-sol" size="hero" />
      </HStack>
    </VStack>
  );
}

/** The same views with changing URLs, as in a list that recycles its rows. */
function ChangingPictures() {
  // Only ever grows; the remainder on the next line brings it back into range.
  const [turn, setTurn] = useState(0);
  // Goes through photo, failure, logo and null, then starts over: five presses give 5 % 4 = 1, the
  // failing address.
  const source = [PHOTO, FAILING, LOGO, null][turn % 4];
  // The avatars have no key tied to the source, so React keeps the same instances and just changes
  // their prop. A key made from `source` would remount them and defeat the sample.
  return (
    <HStack className="flex-wrap items-center gap-md">
      <Avatar source={source} initials="LA" size={figure.lg} tone="success" />
      <Avatar source={source} initials="LA" seed="Lucía" size={figure.lg} />
      <Avatar source={source} seed="Lucía" size={figure.lg} square />
      <Avatar source={source} />
      <ActionButton size="sm" tone="secondary" label="Otra dirección" onPress={() => setTurn(turn + 1)} />
    </HStack>
  );
}

/**
 * The background colour marks the area of the frame, so an empty or partly filled one can still be
 * seen.
 */
function Framed({ name, children }: { name: string; children: ReactNode }) {
  return (
    <VStack className="items-center gap-xs">
      <View className="h-figure-xxl w-column-lg overflow-hidden rounded-md bg-app-surface-variant">{children}</View>
      <Text size="caption">{name}</Text>
    </VStack>
  );
}
