import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { drivePlan } from '@/design/motion/plans/drive';
import { motion } from '@/design/tokens/motion';
import { spacing } from '@/design/tokens/scales';

/** Milliseconds that the done label shows before `onDone`, and again after it. */
const DONE = drivePlan(motion.duration, spacing).done;

type Steps = {
  /** The drive waits until the action has succeeded, and fills the button with the done label. */
  fills: boolean;
  /** Plays the drive animation, and calls back at its end. */
  drive?: (landed: () => void) => void;
  settle: () => void;
  onPress?: () => unknown;
  onDone?: () => void;
};

/** Runs the steps after a press of the buy button: action, drive, done label. Ignores presses until they are over. */
export function useBuySteps({ fills, drive, settle, onPress, onDone }: Steps) {
  const [step, setStep] = useState<'idle' | 'waiting' | 'driving' | 'done'>('idle');
  // A second press may come before the new state is rendered.
  const running = useRef(false);

  const rest = () => {
    running.current = false;
    setStep('idle');
  };

  const press = () => {
    if (running.current) return;
    const answer = onPress?.();
    if (!fills && !drive) return;
    running.current = true;
    const goOn = () => setStep(drive ? 'driving' : 'done');
    if (!fills || !(answer instanceof Promise)) return goOn();
    setStep('waiting');
    answer.then(goOn, rest);
  };

  const driveOff = useEffectEvent((landed: () => void) => drive?.(landed));
  const land = useEffectEvent(() => (fills ? setStep('done') : rest()));
  const tell = useEffectEvent(() => onDone?.());
  const end = useEffectEvent(() => {
    settle();
    rest();
  });

  useEffect(() => {
    if (step === 'driving') driveOff(() => land());
    if (step !== 'done') return;
    const timers = [setTimeout(tell, DONE), setTimeout(end, 2 * DONE)];
    return () => timers.forEach(clearTimeout);
  }, [step]);

  return { press, waiting: step === 'waiting', done: step === 'done', holding: step !== 'idle' };
}
