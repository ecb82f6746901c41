/*
 * Builds the entering and exiting animations of dialogs, sheets and notices once, when the module
 * loads, and lets each hook choose between a moving set and a quiet one by the reduced motion
 * setting. The hooks therefore return the same objects from render to render.
 */
import { FadeIn, FadeOut, LinearTransition, ReduceMotion, SlideInDown, SlideOutDown } from 'react-native-reanimated';

import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { climbIn, riseIn } from '@/design/motion/plans/entrances';
import { motion } from '@/design/tokens/motion';

const { fast, base, slow } = motion.duration;

// Never reduced, since fades should stay with reduced motion.
const { Never } = ReduceMotion;
const fadeOut = FadeOut.duration(base).easing(EASE.enter).reduceMotion(Never);
const backdrop = { entering: FadeIn.duration(base).reduceMotion(Never), exiting: fadeOut };
const quiet = {
  entering: FadeIn.duration(fast).reduceMotion(Never),
  exiting: FadeOut.duration(fast).reduceMotion(Never),
};

const dialog = { backdrop, content: { entering: riseIn, exiting: fadeOut } };
/**
 * The slides have no `Never`: with reduced motion the hook returns `quietOverlay` instead of this
 * set.
 */
const sheet = {
  backdrop,
  content: {
    entering: SlideInDown.duration(slow).easing(EASE.enter),
    exiting: SlideOutDown.duration(base).easing(EASE.leave),
    layout: LinearTransition.duration(base).easing(EASE.enter),
  },
};
/**
 * `layout` is spelled out so that callers of `useSheetMotion` can read `content.layout` from
 * either set.
 */
const quietOverlay = { backdrop, content: { ...quiet, layout: undefined } };
const notice = { entering: climbIn, exiting: fadeOut };

/** The entering and exiting animations of a dialog and its backdrop, to spread onto animated views. */
export const useDialogMotion = () => (useReducedMotion() ? quietOverlay : dialog);

export const useSheetMotion = () => (useReducedMotion() ? quietOverlay : sheet);

export const useNoticeMotion = () => (useReducedMotion() ? quiet : notice);
