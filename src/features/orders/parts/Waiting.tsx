import { View } from 'react-native';

import { HStack } from '@/design/HStack';
import { lagged, type LoopStep, LoopView, useLoop } from '@/design/motion/useLoop';
import { motion } from '@/design/tokens/motion';
import { SOLID } from '@/design/tokens/tones';

const FILL = { primary: SOLID.primary, muted: SOLID.neutral };

const CYCLE: LoopStep[] = [{ to: 1, duration: motion.duration.slow * 4 }];

/** Shares of the cycle by which each dot follows the first. */
const LAGS = [0, 0.2, 0.4];
const SWELL = [0, 0.3, 0.6, 1];

/** Three dots that pulse in turn while something is on its way. */
export function Waiting({ tone = 'primary' }: { tone?: keyof typeof FILL }) {
  const clock = useLoop(0.3, CYCLE, { from: 0 });
  return (
    <HStack aria-hidden className="items-center gap-xs">
      {LAGS.map((lag) => {
        const along = (low: number) =>
          lagged(clock, lag).interpolate({ inputRange: SWELL, outputRange: [low, 1, low, low] });
        return (
          <LoopView key={lag} style={{ opacity: along(0.35), transform: [{ scale: along(0.75) }] }}>
            <View className={`h-dot-md w-dot-md rounded-full ${FILL[tone]}`} />
          </LoopView>
        );
      })}
    </HStack>
  );
}
