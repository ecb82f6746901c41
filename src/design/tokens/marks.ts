import { brand } from '@/design/tokens/brand';
import { type ColorMode, palettes } from '@/design/tokens/palette';

type Placed = {
  id: string;
  tone: 'main' | 'soft';
  /** Where the part flies in from. */
  from: { x: number; y: number };
};
type Square = { x: number; y: number; size: number; radius: number };

export type MarkPart = Placed &
  (({ shape: 'ring'; stroke: number } & Square) | ({ shape: 'cell' } & Square) | { shape: 'path'; d: string });

/** Two by two cells: a square, a chevron pointing right, an outline and a soft square. */
export const BRAND_MARK: { canvas: number; parts: MarkPart[] } = {
  canvas: 64,
  parts: [
    {
      id: 'ring',
      shape: 'ring',
      x: 11.5,
      y: 37.5,
      size: 15,
      radius: 3,
      stroke: 7,
      tone: 'main',
      from: { x: -14, y: 14 },
    },
    { id: 'lead', shape: 'cell', x: 8, y: 8, size: 22, radius: 6, tone: 'main', from: { x: -14, y: -14 } },
    { id: 'fill', shape: 'cell', x: 34, y: 34, size: 22, radius: 6, tone: 'soft', from: { x: 14, y: 14 } },
    { id: 'arrow', shape: 'path', d: 'M35 8H45L56 19L45 30H35L46 19Z', tone: 'main', from: { x: -12, y: 0 } },
  ],
};

/** The mark assembling itself: one loop in milliseconds, stops as shares of it. */
export const MARK_ASSEMBLY = {
  cycle: 2400,
  stops: { arrive: 0.22, settle: 0.3, leave: 0.74, gone: 0.86 },
  scale: { from: 0.6, overshoot: 1.06, out: 0.9 },
};

/** A band of 14 in the form of a U, its right arm the shorter one, split down the middle. */
export const COMPANY_MARK = {
  canvas: 48,
  left: 'M0 7A7 7 0 0 1 14 7V24A10 10 0 0 0 24 34V48A24 24 0 0 1 0 24Z',
  right: 'M48 21A7 7 0 0 0 34 21V24A10 10 0 0 1 24 34V48A24 24 0 0 0 48 24Z',
};

export function markColours(mode: ColorMode) {
  return { main: palettes[mode].primary, soft: palettes[mode === 'light' ? 'dark' : 'light'].primary };
}

/** Where a part flies in from, as a share of the mark's drawn size. */
export function markOffset({ from }: MarkPart) {
  return [from.x / BRAND_MARK.canvas, from.y / BRAND_MARK.canvas] as const;
}

export function companyMarkColours(mode: ColorMode) {
  const { deep, bright } = brand.brand.company;
  return { left: mode === 'light' ? deep : palettes.dark.text, right: bright };
}
