import ArrowDown from 'lucide-react-native/icons/arrow-down';
import ArrowUp from 'lucide-react-native/icons/arrow-up';

import type { SortState } from '@/core/listFilters';
import { accessibilitySelected } from '@/design/buttons/accessibilityState';
import { Pressable } from '@/design/buttons/Pressable';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { control, glyph, reach } from '@/design/tokens/scales';

type SortField<Key> = { key: Key; label: string };

type Props<Key extends string> = SortState<Key> & { fields: readonly SortField<Key>[] };

/** The sort options above a list. */
export function SortBar<Key extends string>({ fields, sort, direction, onSort }: Props<Key>) {
  const { text } = useAppColors();
  const Arrow = direction === 'asc' ? ArrowUp : ArrowDown;
  return (
    <HStack className="flex-wrap gap-x-lg px-xs">
      {fields.map(({ key, label }) => {
        const selected = key === sort;
        return (
          <Pressable
            key={key}
            accessibilityRole="button"
            {...accessibilitySelected(selected)}
            hitSlop={reach(control.dense)}
            onPress={() => onSort(key)}
            className="min-h-control-dense flex-row items-center gap-xs rounded-sm"
          >
            <Text size={selected ? 'captionStrong' : 'caption'} className={selected ? '' : 'text-app-text-muted'}>
              {label}
            </Text>
            {selected && <Arrow size={glyph.sm} color={text} />}
          </Pressable>
        );
      })}
    </HStack>
  );
}
