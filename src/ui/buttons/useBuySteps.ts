import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { drivePlan } from '@/design/motion/plans/drive';
import { motion } from '@/design/tokens/motion';
import { spacing } from '@/design/tokens/scales';

/** For how long the done face shows before `onDone`, and again after it. */
const DONE = drivePlan(motion.duration, spacing).done;

type Steps = {
  /** The action comes first, and the done face tells that it went well. */
  actsFirst: boolean;
  /** Plays the drive, and calls back when it has landed. */
  drive?: (landed: () => void) => void;
  settle: () => void;
  onPress?: () => unknown;
  onDone?: () => void;
};

/** What a press of the buy button leads to, one step after the other; presses in the meantime don't count. */
export function useBuySteps({ actsFirst, drive, settle, onPress, onDone }: Steps) {
  const [step, setStep] = useState<'idle' | 'asking' | 'driving' | 'done'>('idle');
  // The state alone would let a second press through before it is drawn.
  const running = useRef(false);
  /** What was pressed: by the end of the drive the button may stand for another sum. */
  const pressed = useRef(onPress);

  const rest = () => {
    running.current = false;
    setStep('idle');
  };

  const press = () => {
    if (running.current) return;
    if (!actsFirst && !drive) return void onPress?.();
    running.current = true;
    pressed.current = onPress;
    const answer = actsFirst ? onPress?.() : null;
    const goOn = () => setStep(drive ? 'driving' : 'done');
    if (!(answer instanceof Promise)) return goOn();
    setStep('asking');
    answer.then(goOn, rest);
  };

  const driveOff = useEffectEvent((landed: () => void) => drive?.(landed));
  const land = useEffectEvent(() => {
    if (actsFirst) return setStep('done');
    rest();
    pressed.current?.();
  });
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

  return { press, asking: step === 'asking', done: step === 'done', holding: actsFirst && step !== 'idle' };
}
