/*
 * Draws a vertical timeline, with markers at the left and texts at the right. `Steps` turns each
 * position into one state, from `currentIndex` and the `failed` flag, and the marker, the line and
 * the text colours follow from that state. The current step also gets a tinted box and a pulsing
 * halo.
 */
import Check from 'lucide-react-native/icons/check';
import X from 'lucide-react-native/icons/x';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { IconType } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { type LoopStep, LoopView, useLoop } from '@/design/motion/useLoop';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { BADGE_SQUARE } from '@/design/tokens/boxes';
import { motion } from '@/design/tokens/motion';
import { glyph } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';

export type TimelineStep = {
  key: string;
  title: string;
  /** Usually when it happened. */
  caption?: string;
  /** Ignored until the step is over, as is the reason. */
  failed?: boolean;
  reason?: string;
  icon?: IconType;
};

type State = 'done' | 'failed' | 'now' | 'later';

const INK: Record<State, string> = {
  done: '',
  failed: '',
  now: 'text-app-primary-ink',
  later: 'text-app-text-muted',
};

/** A vertical timeline. `currentIndex` is the number of steps that are over. */
export function Steps({ steps, currentIndex }: { steps: readonly TimelineStep[]; currentIndex: number }) {
  const stateOf = (i: number, failed?: boolean): State => {
    // With a `currentIndex` of 1 and three steps, index 0 is done or failed, 1 is now and 2 is
    // later. If it equals the number of steps, all are over and none is current.
    if (i < currentIndex) return failed ? 'failed' : 'done';
    return i === currentIndex ? 'now' : 'later';
  };
  return (
    <VStack>
      {steps.map(({ key, failed, ...step }, i) => (
        <Step key={key} {...step} state={stateOf(i, failed)} last={i === steps.length - 1} />
      ))}
    </VStack>
  );
}

/**
 * Without `failed`, a step learns of a failure only from its `state`, so a flag that is set too
 * early can't show.
 */
type StepProps = Omit<TimelineStep, 'key' | 'failed'> & { state: State; last: boolean };

function Step({ title, caption, reason, icon, state, last }: StepProps) {
  const now = state === 'now';
  const over = state === 'done' || state === 'failed';
  // The line grows to fill what is left of the marker column, while `self-start` keeps the text
  // box from being stretched to the height of the row. The last step has neither a line nor a
  // bottom margin.
  return (
    <HStack className="gap-md">
      <VStack className="items-center">
        <View className={BADGE_SQUARE.md}>
          {now && <Halo />}
          <Marker state={state} icon={icon} />
        </View>
        {!last && (
          <View
            className={`my-xs min-h-badge-xs w-stroke-line grow rounded-full ${over ? 'bg-app-success' : 'bg-app-border'}`}
          />
        )}
      </VStack>
      <VStack
        className={`min-w-0 flex-1 self-start ${now ? 'rounded-lg bg-app-primary-soft px-md py-sm' : 'min-h-badge-md justify-center'} ${last ? '' : 'mb-md'}`}
      >
        <Text size={now ? 'itemStrong' : 'item'} className={INK[state]}>
          {title}
        </Text>
        {caption && (
          <Text size="caption" className="text-app-text-muted tabular-nums">
            {caption}
          </Text>
        )}
        {state === 'failed' && reason && (
          <Text size="caption" className="text-app-danger">
            {reason}
          </Text>
        )}
      </VStack>
    </HStack>
  );
}

/**
 * The same square as the box around the marker and as the halo, so the halo starts exactly behind
 * the disc.
 */
const DISC = `items-center justify-center rounded-full ${BADGE_SQUARE.md}`;

/**
 * Each other state returns early, so what remains at the end is `done`. A failed step shows a
 * cross even if it has an icon. A done step keeps its icon and gets a small check in the corner,
 * or shows only a large check if it has none.
 */
function Marker({ state, icon: Icon }: { state: State; icon?: IconType }) {
  const { onSolid, success, textMuted } = useAppColors();
  const disc = (look: string, content: ReactNode) => <View className={`${DISC} ${look}`}>{content}</View>;
  const spot = (color: string) => <View className={`h-dot-md w-dot-md rounded-full ${color}`} />;

  if (state === 'failed') return disc('bg-app-danger', <X size={glyph.md} color={onSolid} />);
  if (state === 'now') {
    const mark = Icon ? <Icon size={glyph.md} color={onSolid} /> : spot('bg-app-on-solid');
    return disc('bg-app-primary shadow-md', mark);
  }
  if (state === 'later') {
    const mark = Icon ? <Icon size={glyph.sm} color={textMuted} /> : spot('bg-app-text-muted');
    return disc('border border-app-border bg-app-surface', mark);
  }
  if (!Icon) return disc('bg-app-success', <Check size={glyph.md} color={onSolid} />);
  return disc(
    'bg-app-success',
    <>
      <Icon size={glyph.md} color={onSolid} />
      <View
        className={`absolute -right-xs -bottom-xs items-center justify-center rounded-full border border-app-success bg-app-surface ${BADGE_SQUARE.xs}`}
      >
        <Check size={glyph.xs} color={success} />
      </View>
    </>,
  );
}

const PULSE: LoopStep[] = [{ to: 1, duration: motion.duration.slow * 5, curve: 'enter' }];

/** A pulse behind the marker of the current step. */
function Halo() {
  const way = useLoop(0, PULSE);
  // Maps the loop's progress from 0 to 1 onto another range. One value moves both: the scale grows
  // while the opacity falls to 0, so the halo is invisible when it is largest. An opacity that
  // starts at 0.4 is 0.2 halfway.
  const along = (from: number, to: number) => way.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  const { scale, opacity } = motion.halo;
  return (
    <LoopView style={{ position: 'absolute', opacity: along(opacity, 0), transform: [{ scale: along(1, scale) }] }}>
      <View className={`rounded-full bg-app-primary ${BADGE_SQUARE.md}`} />
    </LoopView>
  );
}
