import { useReducedMotion } from '@/design/live/useReducedMotion';
import { AnimatedBlobFace } from '@/mascot/AnimatedBlobFace';
import { BlobFace } from '@/mascot/BlobFace';
import { type MascotMood, MOODS } from '@/mascot/moods';
import type { MascotShape } from '@/mascot/outlines';

type MascotProps = {
  /** Any text. The same seed always gives the same face. */
  seed: string;
  size: number;
  mood?: MascotMood;
  shape?: MascotShape;
  lively?: boolean;
};

/** The small face of a person, a store or a message. Screen readers skip it. */
export function Mascot({ seed, size, mood, shape = 'circle', lively = false }: MascotProps) {
  const reducedMotion = useReducedMotion();
  const face = { name: seed, size, background: shape, expression: mood && MOODS[mood] };
  return lively ? <AnimatedBlobFace {...face} animate={!reducedMotion} /> : <BlobFace {...face} />;
}
