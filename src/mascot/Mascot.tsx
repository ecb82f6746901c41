import { useReducedMotion } from '@/design/live/useReducedMotion';
import { AnimatedBlobFace } from '@/mascot/AnimatedBlobFace';
import { BlobFace } from '@/mascot/BlobFace';
import { type MascotMood, MOODS } from '@/mascot/moods';
import type { MascotShape } from '@/mascot/outlines';

type MascotProps = {
  /** Any text; the same one always has the same face. */
  seed: string;
  size: number;
  mood?: MascotMood;
  shape?: MascotShape;
  lively?: boolean;
};

/** The little face of a person, a store or a message. It says nothing to a screen reader. */
export function Mascot({ seed, size, mood, shape = 'circle', lively = false }: MascotProps) {
  const reducedMotion = useReducedMotion();
  const face = { name: seed, size, background: shape, expression: mood && MOODS[mood] };
  return lively ? <AnimatedBlobFace {...face} animate={!reducedMotion} /> : <BlobFace {...face} />;
}
