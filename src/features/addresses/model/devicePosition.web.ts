import type { GeoPoint } from '@/core/geo';

/** Asks the browser itself: the library would take a cached position of any age. */
export const devicePosition = () =>
  new Promise<GeoPoint | null>((resolve) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(coords),
      () => resolve(null),
      { maximumAge: 0 },
    ),
  );
