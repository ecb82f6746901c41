/** The first photo once more at the end, so that the strip can always slide forwards. */
export function photoStrip<T>(photos: readonly T[]) {
  return photos.length > 1 ? [...photos, photos[0]!] : [...photos];
}

export function shownIndex<T>(photos: readonly T[], shown: T | undefined) {
  return Math.max(
    0,
    photos.findIndex((photo) => photo === shown),
  );
}

export function wrapsToFirst(current: number, previous: number, count: number) {
  return count > 1 && current === 0 && previous === count - 1;
}

/** A photo loads when the one before it is shown. */
export const stripFetches = (i: number, furthest: number) => i <= furthest + 1;
