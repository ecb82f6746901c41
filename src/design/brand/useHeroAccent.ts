import { HERO_ACCENTS } from '@/design/brand/heroAccents';
import { useRotating } from '@/design/motion/useRotating';

/** The text key of the current ending. Each is shown for `dwell` ms. */
export const useHeroAccent = (dwell: number) => useRotating(HERO_ACCENTS, dwell) ?? HERO_ACCENTS[0];
