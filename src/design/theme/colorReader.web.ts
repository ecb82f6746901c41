import { processColor } from 'react-native';

type Color = { argb: number; alpha: number };

// The part of Uniwind's colour library that it uses; the whole would add 30 KB to a browser's first page.

export function parse(text: string): Color | undefined {
  const argb = processColor(text);
  return typeof argb === 'number' ? { argb, alpha: (argb >>> 24) / 255 } : undefined;
}

export const formatHex = ({ argb }: Color) => `#${hex(argb & 0xffffff, 6)}`;
export const formatHex8 = ({ argb }: Color) => `#${hex(((argb << 8) | (argb >>> 24)) >>> 0, 8)}`;

const hex = (value: number, digits: number) => value.toString(16).padStart(digits, '0');
