/** A drawing's colour and its shades. */
export type Ink = { main: string; light: string; pale: string; dark: string; deep: string };

/** Draws one thing in the middle of a square of 200 by 200. */
export type Drawing = (ink: Ink) => string;

export const inkOf = (main: string): Ink => ({
  main,
  light: mixed(main, '#ffffff', 0.35),
  pale: mixed(main, '#ffffff', 0.82),
  dark: mixed(main, '#1d1430', 0.18),
  deep: mixed(main, '#1d1430', 0.45),
});

/** `share` is the proportion of the second colour. */
export function mixed(one: string, other: string, share: number) {
  const parts = (colour: string) => [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16));
  const second = parts(other);
  const values = parts(one).map((value, at) => Math.round(value * (1 - share) + second[at]! * share));
  return `#${values.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}
