/** If the list is full, the new colour replaces the last one; the first is the main colour. */
export const toggleColor = (colors: readonly string[], color: string, max: number) =>
  colors.includes(color) ? colors.filter((one) => one !== color) : [...colors.slice(0, max - 1), color];

export const sameColors = (first: readonly string[], second: readonly string[]) =>
  first.length === second.length && first.every((color, index) => color === second[index]);
