import { View } from 'react-native';

import { BrandMark, BrandMarkPart } from '@/design/brand/BrandMark';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { lagged, type LoopStep, type LoopValue, LoopView, useLoop } from '@/design/motion/useLoop';
import { FIGURE_SQUARE } from '@/design/tokens/boxes';
import { BRAND_MARK, MARK_ASSEMBLY, markOffset, type MarkPart } from '@/design/tokens/marks';
import { motion } from '@/design/tokens/motion';
import { figure, type FigureSize } from '@/design/tokens/scales';

const { cycle, stops, scale } = MARK_ASSEMBLY;
const TURN: LoopStep[] = [{ to: 1, duration: cycle }, { to: 0 }];
const STOPS = [0, stops.arrive, stops.settle, stops.leave, stops.gone, 1];

/** The loading animation: the parts of the logo fly in one after the other, stay for a moment and fade. */
export function BrandLoader({ size }: { size: FigureSize }) {
  const clock = useLoop(0, TURN);
  if (useReducedMotion()) return <BrandMark size={figure[size]} />;
  return (
    <View className={FIGURE_SQUARE[size]}>
      {BRAND_MARK.parts.map((part, order) => (
        <Piece key={part.id} part={part} order={order} clock={clock} size={figure[size]} />
      ))}
    </View>
  );
}

function Piece({ part, order, clock, size }: { part: MarkPart; order: number; clock: LoopValue; size: number }) {
  const phase = lagged(clock, (order * motion.stagger) / cycle);
  const through = (outputRange: number[]) => phase.interpolate({ inputRange: STOPS, outputRange });
  const [x, y] = markOffset(part);
  return (
    <LoopView
      style={{
        position: 'absolute',
        inset: 0,
        opacity: through([0, 1, 1, 1, 0, 0]),
        transform: [
          { translateX: through([x * size, 0, 0, 0, 0, 0]) },
          { translateY: through([y * size, 0, 0, 0, 0, 0]) },
          { scale: through([scale.from, scale.overshoot, 1, 1, scale.out, scale.out]) },
        ],
      }}
    >
      <BrandMarkPart part={part} size={size} />
    </LoopView>
  );
}
