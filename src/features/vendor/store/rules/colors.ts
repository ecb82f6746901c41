/** A colour that finds the list full takes its last place, so that the leading one stays. */
export const toggleColor = (colors: readonly string[], color: string, max: number) =>
  colors.includes(color) ? colors.filter((one) => one !== color) : [...colors.slice(0, max - 1), color];

export const sameColors = (first: readonly string[], second: readonly string[]) =>
  first.length === second.length && first.every((color, index) => color === second[index]);
