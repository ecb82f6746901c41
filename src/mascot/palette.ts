import { ensureContrast, oklchToHex, type Oklch } from '@/mascot/colors';

export type FacePalette = { bg: string; head: string; eye: string };

/** A tone belongs to the first row it is below. */
const TONE_BANDS = [
  { below: 0.2, l: 0.86, c: 0.085 },
  { below: 0.36, l: 0.9, c: 0.028 },
  { below: 0.62, l: 0.73, c: 0.135 },
  { below: 0.8, l: 0.62, c: 0.165 },
  { below: 0.93, l: 0.87, c: 0.16 },
  { below: 1, l: 0.34, c: 0.035 },
] as const;

/** A dark screen, with which the head needs some contrast. */
export const NEAR_BLACK: Oklch = { l: 0.145, c: 0, h: 0 };

export function facePalette(h: number, contrast: boolean, tone: number): FacePalette {
  const { bg, head, eye } = faceColors(h, contrast, tone);
  return { bg: oklchToHex(bg), head: oklchToHex(head), eye: oklchToHex(eye) };
}

function faceColors(h: number, contrast: boolean, tone: number): Record<keyof FacePalette, Oklch> {
  const band = TONE_BANDS.find(({ below }) => tone < below) ?? TONE_BANDS[0];
  const bg = { l: 0.965, c: 0.01, h };
  const head = ensureContrast({ l: band.l, c: band.c, h }, NEAR_BLACK, 1.5);
  const eye = head.l >= 0.5 ? { l: 0.17, c: 0.02, h } : { l: 0.97, c: 0.012, h };
  if (!contrast) return { bg, head, eye };

  const clearHead = ensureContrast(head, bg, 1.25);
  return { bg, head: clearHead, eye: ensureContrast(eye, clearHead, 4.5) };
}
