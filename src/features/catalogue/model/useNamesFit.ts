import { useWindowDimensions } from 'react-native';

/** The width of a letter, as a share of its size. */
const LETTER = 0.58;

/** Whether no word of any name would have to break; `lead` is what stands before a name in its line. */
export function useNamesFit(names: { name: string; lead?: number }[], width: number, fontSize: number) {
  const letter = fontSize * useWindowDimensions().fontScale * LETTER;
  return names.every(({ name, lead = 0 }) => name.split(/\s+/).every((word) => word.length * letter <= width - lead));
}
