import Flame from 'lucide-react-native/icons/flame';
import { useState } from 'react';

import { useTranslation } from '@/core/format/translation';
import { heartbeatPlan, URGENT_SWELL } from '@/design/motion/plans/pulses';
import { type LoopStep, LoopView, useLoop } from '@/design/motion/useLoop';
import { motion } from '@/design/tokens/motion';
import { StatusBadge } from '@/ui/blocks/StatusBadge';

const plan = heartbeatPlan(motion.duration.fast, motion.dwell.baton);
const BEAT: LoopStep[] = [URGENT_SWELL, 1].map((to) => ({ to, duration: plan.leg }));
const STEPS = [...BEAT, ...BEAT, { to: 1, duration: plan.rest }];

/** "Only n left". The badge pulses, each with its own random delay. */
export function FewLeftBadge({ count }: { count: number }) {
  const { t } = useTranslation();
  const [wait] = useState(() => Math.random() * plan.cycle);
  const scale = useLoop(1, STEPS, { wait });
  return (
    <LoopView style={{ alignSelf: 'flex-start', transform: [{ scale }] }}>
      <StatusBadge tone="deal" icon={Flame} label={t('product:fewLeft', { count })} />
    </LoopView>
  );
}
