import { BRAND_PROMO, BRAND_WASHES, type WashPair } from '@/design/tokens/brand';
import { withAlpha } from '@/design/tokens/colors';
import type { ColorMode } from '@/design/tokens/palette';

/** Opacity of the glow that lies over a wash. */
export const WASH_SHINE = 0.22;
/** Share of its extent at which the glow has faded out. */
const WASH_REACH = 0.62;

const ANGLE = 150;

/** The gradient of the nth card in a row. They repeat. */
export function washAt(mode: ColorMode, index: number): WashPair {
  const washes = BRAND_WASHES[mode];
  return washes[index % washes.length]!;
}

export function promoWash(mode: ColorMode) {
  return BRAND_PROMO[mode];
}

/** The gradient of a store's own colours, or null if it hasn't chosen any. */
export function storeWash([deep, light]: string[]): WashPair | null {
  return deep ? { deep, light: light || deep } : null;
}

export function washFill({ deep, light }: WashPair) {
  return `linear-gradient(${ANGLE}deg, ${deep} 0%, ${light} 100%)`;
}

/** The same line as two points of a unit box, for gradients that take no angle. */
export function washLine() {
  const angle = (ANGLE / 180) * Math.PI;
  const x = Math.sin(angle) / 2;
  const y = -Math.cos(angle) / 2;
  return { start: { x: 0.5 - x, y: 0.5 - y }, end: { x: 0.5 + x, y: 0.5 + y } };
}

/** Light from the top right corner. */
export function washGlow(color: string) {
  return `radial-gradient(120% 90% at 100% 0%, ${color} 0%, ${withAlpha(color, 0)} ${WASH_REACH * 100}%)`;
}
