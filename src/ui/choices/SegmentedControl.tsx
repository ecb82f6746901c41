import { useState } from 'react';
import { type LayoutRectangle, ScrollView } from 'react-native';
import Animated from 'react-native-reanimated';

import { Pressable } from '@/design/buttons/Pressable';
import { HStack } from '@/design/HStack';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { SLIDE } from '@/design/motion/plans/entrances';
import { Text } from '@/design/Text';
import { classes } from '@/design/theme/classes';

const LOOKS = {
  plain: { box: 'bg-app-surface-variant', active: 'text-app-text', other: 'text-app-text-muted', ring: '' },
  brand: {
    box: 'bg-app-primary shadow-md',
    active: 'text-app-primary',
    other: 'text-app-on-solid',
    ring: 'data-[focus-visible=true]:ring-app-on-solid',
  },
};

const PILL = 'rounded-full bg-app-surface shadow-sm';

/** More segments than this get less padding, to fit a phone. */
const ROOMY = 4;

type Props<Key extends string> = {
  segments: readonly { key: Key; label: string }[];
  active?: Key;
  onSelect: (key: Key) => void;
  tone?: keyof typeof LOOKS;
  /** Breaks the tabs into lines of three, instead of one line that scrolls sideways. */
  wrap?: boolean;
};

/** A row of tabs; a pill slides to the active one. */
export function SegmentedControl<Key extends string>({ segments, active, onSelect, tone = 'plain', wrap }: Props<Key>) {
  const [frames, setFrames] = useState<Partial<Record<string, LayoutRectangle>>>({});
  const reduced = useReducedMotion();
  const look = LOOKS[tone];
  const place = active && frames[active];

  const tabs = (
    <HStack role="tablist" className={wrap ? 'flex-1 flex-wrap' : 'grow'}>
      {place && (
        <Animated.View
          layout={reduced ? undefined : SLIDE}
          style={{ position: 'absolute', left: place.x, top: place.y, width: place.width, height: place.height }}
          className={`pointer-events-none ${PILL}`}
        />
      )}
      {segments.map(({ key, label }) => (
        <Pressable
          key={key}
          accessibilityRole="tab"
          aria-selected={key === active}
          onPress={() => onSelect(key)}
          onLayout={({ nativeEvent }) => setFrames((known) => ({ ...known, [key]: nativeEvent.layout }))}
          className={classes(
            'min-h-control-compact shrink-0 grow items-center justify-center rounded-full',
            segments.length > ROOMY ? 'px-xs' : 'px-sm',
            wrap && 'w-[33%]',
            'data-[focus-visible=true]:ring-inset', // the row clips an outer ring
            key === active ? !place && PILL : look.ring,
          )}
        >
          <Text size="label" numberOfLines={1} className={key === active ? look.active : look.other}>
            {label}
          </Text>
        </Pressable>
      ))}
    </HStack>
  );

  if (wrap) return <HStack className={classes('rounded-xl p-xs', look.box)}>{tabs}</HStack>;
  return (
    <HStack className={classes('rounded-full p-xs', look.box)}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        className="rounded-full"
        contentContainerClassName="grow"
      >
        {tabs}
      </ScrollView>
    </HStack>
  );
}
