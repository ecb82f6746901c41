/** The empty margin at each side of the star icon, as a share of its width. */
const MARGIN = 1 / 12;

/** How much of a star is filled, from 0 to 1; the first star has position 1. */
export const starFill = (rating: number, position: number) => Math.min(Math.max(rating - position + 1, 0), 1);

/** The visible width of the filled star, which lies over the empty one. */
export const starPaintedWidth = (width: number, fill: number) =>
  fill >= 1 ? width : width * (MARGIN + fill * (1 - 2 * MARGIN));
