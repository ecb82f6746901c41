import Check from 'lucide-react-native/icons/check';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Pressable } from '@/design/buttons/Pressable';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph, spacing } from '@/design/tokens/scales';

type Props = {
  /** A string gets the default style. Other content is rendered as it is. */
  label: ReactNode;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
};

export function CheckRow({ label, value, onChange, disabled }: Props) {
  const { onSolid } = useAppColors();
  const text = typeof label === 'string' ? label : undefined;
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={text}
      aria-checked={value}
      disabled={disabled}
      onPress={() => onChange(!value)}
      hitSlop={spacing.sm}
      className="-m-xs flex-row items-start gap-md rounded-md p-xs"
    >
      <View
        className={`h-input-check w-input-check flex-none items-center justify-center rounded-sm border ${value ? 'border-app-primary bg-app-primary' : 'border-app-border bg-app-surface'}`}
      >
        {value && <Check size={glyph.sm} color={onSolid} />}
      </View>
      <View className="min-w-0 flex-1">{text ? <Text>{text}</Text> : label}</View>
    </Pressable>
  );
}
