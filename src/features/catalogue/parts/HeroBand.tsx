import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import type { IconType } from '@/design/feedback/ToneIcon';
import { useDenseCards } from '@/design/rows/useDenseCards';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { useWashes } from '@/design/theme/useWashes';
import { BADGE_SQUARE } from '@/design/tokens/boxes';
import type { WashPair } from '@/design/tokens/brand';
import { accentFor } from '@/design/tokens/paints';
import { glyph } from '@/design/tokens/scales';
import { typeScale } from '@/design/tokens/type';
import { VStack } from '@/design/VStack';
import { useNamesFit } from '@/features/catalogue/model/useNamesFit';
import { StoreFacts } from '@/features/catalogue/parts/StoreFacts';
import type { StoreFact } from '@/features/catalogue/rules/storeFacts';
import { Gleam } from '@/ui/effects/Gleam';
import { Wash } from '@/ui/effects/Wash';
import { Picture } from '@/ui/pictures/Picture';

export type HeroBandProps = {
  title: string;
  subtitle?: string;
  mark: ReactNode;
  wash?: WashPair | null;
  /** Chooses one of the brand's colours if `wash` isn't set. */
  index?: number;
  facts?: StoreFact[];
  /** Shown below the coloured part. */
  foot?: ReactNode;
  gleam?: boolean;
};

/** The coloured card at the top of a shelf or a store's page. */
export function HeroBand({ title, subtitle, mark, wash, index = 0, facts = [], foot, gleam }: HeroBandProps) {
  const washes = useWashes();
  // Beside the open rail of shelves there is no room for the title next to the mark.
  const dense = useDenseCards();
  return (
    <View className="overflow-hidden rounded-xl bg-app-surface shadow-sm">
      <Wash pair={wash ?? washes(index)} className="gap-md p-lg">
        {gleam && <Gleam />}
        <View className={dense ? 'gap-sm' : 'flex-row items-center gap-md'}>
          {mark}
          <VStack className="min-w-0 shrink grow gap-xs">
            <Title>{title}</Title>
            {subtitle ? <Text className="text-app-text-inverse">{subtitle}</Text> : null}
          </VStack>
        </View>
        {facts.length > 0 && <StoreFacts facts={facts} variant="inverse" />}
      </Wash>
      {foot}
    </View>
  );
}

/** The font is smaller if one of the words wouldn't fit. */
function Title({ children: name }: { children: string }) {
  const [width, setWidth] = useState(Infinity);
  const size = useNamesFit([{ name }], width, typeScale.display.size) ? 'display' : 'title';
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <Text role="heading" size={size} numberOfLines={2} className="text-app-text-inverse">
        {name}
      </Text>
    </View>
  );
}

type MarkProps = {
  icon?: IconType;
  /** Replaces the icon. `children` replace both. */
  picture?: string | null;
  deal?: boolean;
  children?: ReactNode;
};

export function HeroMark({ icon: Icon, picture, deal = false, children }: MarkProps) {
  const color = useAppColors()[accentFor(deal).color];
  const icon = Icon && <Icon size={glyph.xxl} color={color} fill={deal ? color : 'none'} />;
  return (
    <View
      className={`shrink-0 items-center justify-center overflow-hidden rounded-full bg-app-surface shadow-md ${BADGE_SQUARE.xxl} ${picture && !children ? 'p-xs' : ''}`}
    >
      {children ?? (picture ? <Picture uri={picture} fit="contain" /> : icon)}
    </View>
  );
}
