import { HERO_ACCENTS } from '@/design/brand/heroAccents';
import { useRotating } from '@/design/motion/useRotating';

/** The key of the text to show now; each stays for `dwell` ms. */
export const useHeroAccent = (dwell: number) => useRotating(HERO_ACCENTS, dwell) ?? HERO_ACCENTS[0];
