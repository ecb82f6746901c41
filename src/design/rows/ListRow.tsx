import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { accessibilitySelected } from '@/design/buttons/accessibilityState';
import { Pressable } from '@/design/buttons/Pressable';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';

type ListRowProps = {
  title: string;
  subtitle?: ReactNode;
  leading?: ReactNode;
  /** A value on the right, with `amountCaption` below. */
  amount?: string;
  amountCaption?: string;
  /** Shown after the amount, such as a count or a badge. */
  meta?: ReactNode;
  /** Shown at the end, such as buttons. A press on it doesn't call `onPress`. */
  trailing?: ReactNode;
  /** For a wide `trailing`: it moves to the next line if the texts would get too narrow. */
  crowded?: boolean;
  onPress?: () => void;
  /** By default shown if there is an `onPress` and no `trailing`. */
  chevron?: boolean;
  dense?: boolean;
  selected?: boolean;
  /** Leaves out the divider below. `RowGroup` sets it. */
  last?: boolean;
};

export function ListRow({ onPress, trailing, crowded, dense, selected, last, ...content }: ListRowProps) {
  const frame = `${last ? '' : 'border-b border-app-border'} ${selected ? 'bg-app-primary-soft' : ''}`;
  const padding = dense ? 'py-sm px-md' : 'py-md px-lg';
  const chevron = content.chevron ?? Boolean(onPress && !trailing);
  const line = 'flex-row items-center gap-md';

  if (!onPress && !crowded) {
    return (
      <View className={`${line} ${padding} ${frame}`}>
        <Content {...content} chevron={chevron} />
        {trailing}
      </View>
    );
  }
  const crowdedAt = content.leading ? 'w-column-xxl' : 'w-column-xl'; // a picture needs width, too
  const room = crowded ? `${crowdedAt} shrink grow` : 'min-w-0 flex-1';
  const main = `${room} ${line} ${padding} ${trailing ? 'pr-md' : ''}`;
  return (
    <HStack className={`${crowded ? 'flex-wrap justify-end' : ''} ${frame}`}>
      {onPress ? (
        <Pressable
          accessibilityRole="button"
          {...accessibilitySelected(selected)}
          onPress={onPress}
          className={`${main} ${selected ? '' : 'data-[active=true]:bg-app-surface-variant'}`}
        >
          <Content {...content} chevron={chevron} />
        </Pressable>
      ) : (
        <View className={main}>
          <Content {...content} chevron={chevron} />
        </View>
      )}
      {trailing && (
        <View className={`shrink-0 justify-center ${crowded ? 'py-sm' : ''} ${dense ? 'pr-md' : 'pr-lg'}`}>
          {trailing}
        </View>
      )}
    </HStack>
  );
}

type ContentProps = Pick<
  ListRowProps,
  'title' | 'subtitle' | 'leading' | 'amount' | 'amountCaption' | 'meta' | 'chevron'
>;

function Content({ title, subtitle, leading, amount, amountCaption, meta, chevron }: ContentProps) {
  const { textMuted } = useAppColors();
  return (
    <>
      {leading}
      <VStack className="min-w-0 flex-1">
        <Text size="item">{title}</Text>
        {subtitle && typeof subtitle === 'string' ? <Caption>{subtitle}</Caption> : subtitle}
      </VStack>
      {Boolean(amount) && (
        <VStack className="items-end">
          <Text size="item" className="tabular-nums">
            {amount}
          </Text>
          {amountCaption && (
            <Text size="caption" className="text-right text-app-text-muted tabular-nums">
              {amountCaption}
            </Text>
          )}
        </VStack>
      )}
      {meta}
      {chevron && <ChevronRight size={glyph.lg} color={textMuted} />}
    </>
  );
}
