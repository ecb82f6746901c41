import type { GeoPoint } from '@/core/geo';
import { devicePosition } from '@/features/addresses/model/devicePosition';

/** In milliseconds; a form can be neither saved nor cancelled meanwhile. */
const PATIENCE = 20_000;

/** Where the device is; null when it may not tell, can't, or takes too long. */
export function askTheDevice() {
  return new Promise<GeoPoint | null>((resolve) => {
    const timer = setTimeout(() => resolve(null), PATIENCE);
    devicePosition()
      .then((found) => resolve(found && { latitude: found.latitude, longitude: found.longitude }))
      .catch(() => resolve(null))
      .finally(() => clearTimeout(timer));
  });
}
