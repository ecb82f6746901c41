import { useRotating } from '@/design/motion/useRotating';
import { HERO_ACCENTS } from '@/features/home/rules/heroAccents';

/** The key of the text to show now; each stays for `dwell` ms. */
export const useHeroAccent = (dwell: number) => useRotating(HERO_ACCENTS, dwell) ?? HERO_ACCENTS[0];
