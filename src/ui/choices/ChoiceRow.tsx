import Check from 'lucide-react-native/icons/check';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Pressable } from '@/design/buttons/Pressable';
import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { CARD, CARD_SELECTED } from '@/design/tokens/boxes';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';

type Props = {
  label: string;
  caption?: string;
  selected?: boolean;
  /** Leave it out to disable the choice. */
  onPress?: () => void;
  /** Shown before the label. */
  leading?: ReactNode;
  compact?: boolean;
  accessibilityLabel?: string;
};

/** A radio button that looks like a card. */
export function ChoiceRow({ label, caption, selected, onPress, leading, compact, accessibilityLabel }: Props) {
  const { primary } = useAppColors();
  const box = classes('flex-row items-center gap-md', CARD, compact ? 'px-md py-sm' : 'px-lg py-md');
  const beneath = compact && caption; // in a narrow card the check mark is beside the caption, or the label would wrap
  const content = (
    <>
      {leading}
      <VStack className="min-w-0 flex-1">
        <Text size="item">{label}</Text>
        {caption && (
          <Text size="caption" className={`text-app-text-muted ${selected && beneath ? 'pr-xl' : ''}`}>
            {caption}
          </Text>
        )}
      </VStack>
    </>
  );

  if (!onPress)
    return (
      <View aria-disabled className={`${box} opacity-unavailable`}>
        {content}
      </View>
    );
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={accessibilityLabel}
      aria-checked={Boolean(selected)}
      onPress={onPress}
      className={classes(box, selected && CARD_SELECTED)}
    >
      {content}
      {selected && (
        <View className={beneath ? 'absolute right-md bottom-xs' : ''}>
          <Check size={glyph.lg} color={primary} />
        </View>
      )}
    </Pressable>
  );
}
