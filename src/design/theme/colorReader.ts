import { processColor } from 'react-native';

type Color = { rgb: number; alpha: number };

// Replaces Uniwind's colour library with the part that it uses. The whole would add 30 KB to a browser's first page,
// and 133 modules to what a phone runs at every start.

export function parse(text: string): Color | undefined {
  const argb = processColor(text);
  return typeof argb === 'number' ? { rgb: argb & 0xffffff, alpha: (argb >>> 24) / 255 } : undefined;
}

export const formatHex = ({ rgb }: Color) => `#${hex(rgb, 6)}`;
export const formatHex8 = (color: Color) => formatHex(color) + hex(Math.round(color.alpha * 255), 2);

/** Mixes two opaque colours: 0 is the first one, 1 the second. */
export const interpolate = (ends: [string, string]) => (share: number) => {
  const [from = 0, to = 0] = ends.map((end) => parse(end)?.rgb);
  const mixed = (shift: number) => {
    const [start, end] = [(from >> shift) & 255, (to >> shift) & 255];
    return Math.round(start + (end - start) * share) << shift;
  };
  return { rgb: mixed(16) | mixed(8) | mixed(0), alpha: 1 };
};

const hex = (value: number, digits: number) => value.toString(16).padStart(digits, '0');
