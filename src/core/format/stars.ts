/** The share of an icon's width that is empty on each side of the star. */
const MARGIN = 1 / 12;

/** How much of a star is filled, from 0 to 1; the first star has position 1. */
export const starFill = (rating: number, position: number) => Math.min(Math.max(rating - position + 1, 0), 1);

/** How wide the filled star is laid over the empty one. */
export const starPaintedWidth = (width: number, fill: number) =>
  fill >= 1 ? width : width * (MARGIN + fill * (1 - 2 * MARGIN));
