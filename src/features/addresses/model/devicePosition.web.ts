import type { GeoPoint } from '@/core/geo';

/** Uses the browser's API, since expo-location would accept a cached position of any age. */
export const devicePosition = () =>
  new Promise<GeoPoint | null>((resolve) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(coords),
      () => resolve(null),
      { maximumAge: 0 },
    ),
  );
