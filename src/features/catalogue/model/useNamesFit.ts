import { useWindowDimensions } from 'react-native';

/** The average width of a letter, as a share of the font size. */
const LETTER = 0.58;

/** Whether every word of the names fits into the width. `lead` is the width of an icon before the name. */
export function useNamesFit(names: { name: string; lead?: number }[], width: number, fontSize: number) {
  const letter = fontSize * useWindowDimensions().fontScale * LETTER;
  return names.every(({ name, lead = 0 }) => name.split(/\s+/).every((word) => word.length * letter <= width - lead));
}
