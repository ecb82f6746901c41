import { extendTailwindMerge } from 'tailwind-merge';

import { layer, opacity, ratio, SIZES, spacing, stroke } from '@/design/tokens/scales';

const widths = Object.keys(stroke);
const sizes = Object.entries(SIZES).flatMap(([group, scale]) => Object.keys(scale).map((key) => `${group}-${key}`));
const lengths = new Set([...Object.keys(spacing), ...sizes]);

/**
 * Joins class names. If two of them set the same property, the later one wins, which neither style sheet would ensure.
 */
export const classes = extendTailwindMerge({
  extend: {
    // A function, since a list would be copied for each of some 50 class groups, which slows down the start on a phone.
    theme: { spacing: [(name: string) => lengths.has(name)], aspect: Object.keys(ratio) },
    classGroups: {
      z: [{ z: Object.keys(layer) }],
      opacity: [{ opacity: Object.keys(opacity) }],
      'border-w': [{ border: widths }],
      'border-w-x': [{ 'border-x': widths }],
      'border-w-y': [{ 'border-y': widths }],
      'border-w-t': [{ 'border-t': widths }],
      'border-w-r': [{ 'border-r': widths }],
      'border-w-b': [{ 'border-b': widths }],
      'border-w-l': [{ 'border-l': widths }],
    },
  },
});
