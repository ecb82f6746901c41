/*
 * Plays the drive of a button's icon on shared values and runs the caller's handler once the drive
 * has landed. `drive` starts the tilt, shift, phase and, without a `reach`, the opacity together,
 * with legs cut from the same plan so that they stay in step. The end is reported by the shift
 * animation or by a fallback timer, whichever comes first. After a `fill` drive the caller has to
 * call `settle` to bring the icon back.
 */
import { useEffect, useRef } from 'react';
import {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { DRIVE_LEGS, drivePlan, LEAN } from '@/design/motion/plans/drive';
import { motion } from '@/design/tokens/motion';
import { spacing } from '@/design/tokens/scales';

/** Phases of a drive; 0 is rest. */
export const DRIVE_AWAY = 1;
export const DRIVE_HOME = 2;

const plan = drivePlan(motion.duration, spacing);
const rock = plan.leg * DRIVE_LEGS.rock;
const away = plan.leg * DRIVE_LEGS.away;
const home = plan.leg * DRIVE_LEGS.home;
const settling = plan.leg * DRIVE_LEGS.settle;

/**
 * With the default duration of 0 this is a jump, used to switch phases and to move the icon across
 * unseen.
 */
const at = (value: number, duration = 0) => withTiming(value, { duration });

type Reach = { ahead: number; behind: number };

/**
 * Slides an icon out of its button on the right and back in from the left, and then calls back. Without a `reach` it only
 * moves a little and fades. With `fill` it slides out once, and stays there until `settle`.
 */
export function useDrive(reach?: Reach, fill = false) {
  const shift = useSharedValue(0);
  const tilt = useSharedValue(0);
  const seen = useSharedValue(1);
  const phase = useSharedValue(0);
  const reduced = useReducedMotion();
  // True from the start of a drive until it lands. A ref, because a second press must see it at
  // once, before any render.
  const driving = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(
    () => () => {
      // Cleared first, so that a `land` already on its way after unmounting returns without
      // calling the handler.
      driving.current = false;
      clearTimeout(timer.current);
      for (const value of [shift, tilt, seen, phase]) cancelAnimation(value);
    },
    [shift, tilt, seen, phase],
  );

  const drive = (handler: () => void) => {
    if (driving.current) return;
    if (reduced) return handler();
    driving.current = true;

    const land = () => {
      // Both the timer and the animation can get here; the first one clears the flag, so the
      // handler runs once per drive.
      if (!driving.current) return;
      driving.current = false;
      clearTimeout(timer.current);
      handler();
    };
    const landed = (finished?: boolean) => {
      'worklet';
      // A cancelled animation reports false and is left to the timer.
      if (finished) scheduleOnRN(land);
    };
    // The action must run even if the animation never reports its end.
    timer.current = setTimeout(land, (fill ? plan.fill : plan.round) + plan.grace);

    const { ahead, behind } = reach ?? { ahead: plan.off, behind: plan.off };
    tilt.set(withSequence(at(LEAN.back, rock), at(LEAN.forward, away), at(0)));
    if (fill) {
      phase.set(DRIVE_AWAY);
      shift.set(withTiming(ahead, { duration: plan.fill, easing: EASE.linear }, landed));
      return;
    }
    shift.set(
      withSequence(
        at(-plan.back, rock),
        withTiming(ahead, { duration: away, easing: EASE.leave }),
        at(-behind),
        withTiming(plan.back, { duration: home, easing: EASE.enter }),
        withTiming(0, { duration: settling }, landed),
      ),
    );
    // The delays add up, since each starts when the one before it ends: away at `rock`, home at
    // `rock + away`, rest after `home + settling` more.
    phase.set(
      withSequence(withDelay(rock, at(DRIVE_AWAY)), withDelay(away, at(DRIVE_HOME)), withDelay(home + settling, at(0))),
    );
    // The opacity reaches 0 at `rock + away`, just when the shift jumps from one side to the
    // other.
    if (!reach) seen.set(withDelay(rock, withSequence(at(0, away), at(1, home))));
  };

  const settle = () => {
    phase.set(0);
    shift.set(0);
  };

  const style = useAnimatedStyle(() => ({
    opacity: seen.get(),
    transform: [{ translateX: shift.get() }, { rotate: `${tilt.get()}deg` }],
  }));

  return { style, drive, settle, shift, phase };
}
