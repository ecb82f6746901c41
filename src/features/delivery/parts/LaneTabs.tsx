import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import Zap from 'lucide-react-native/icons/zap';

import { Pressable } from '@/design/buttons/Pressable';
import { CountBubble } from '@/design/feedback/CountBubble';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph } from '@/design/tokens/scales';
import type { DeliveryLane, LaneTab } from '@/features/delivery/rules/lanes';

const ICONS = { immediate: Zap, scheduled: CalendarClock };

type Props = { lanes: LaneTab[]; active: DeliveryLane | null; onSelect: (lane: DeliveryLane) => void };

/** Switches between immediate orders and those of a delivery window. */
export function LaneTabs({ lanes, active, onSelect }: Props) {
  const { primary, textMuted } = useAppColors();
  return (
    <HStack role="tablist" className="w-full max-w-measure-narrow rounded-full bg-app-surface-variant p-xs">
      {lanes.map(({ key, label, count, spoken }) => {
        const Icon = ICONS[key];
        const selected = key === active;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={selected}
            aria-label={spoken}
            onPress={() => onSelect(key)}
            className={classes(
              'min-h-control-compact min-w-0 flex-1 flex-row items-center justify-center gap-xs rounded-full px-sm',
              selected && 'bg-app-surface shadow-sm',
            )}
          >
            <Icon size={glyph.md} color={selected ? primary : textMuted} />
            <Text size="label" numberOfLines={1} className={classes('shrink', !selected && 'text-app-text-muted')}>
              {label}
            </Text>
            <CountBubble count={count} placement="inline" />
          </Pressable>
        );
      })}
    </HStack>
  );
}
