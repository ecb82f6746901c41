import type { GeoPoint } from '@/core/geo';
import { devicePosition } from '@/features/addresses/model/devicePosition';

/** Milliseconds. The form can't be saved or cancelled meanwhile. */
const TIMEOUT = 20_000;

/** The device's position; null without permission, after an error or a timeout. */
export function askTheDevice() {
  return new Promise<GeoPoint | null>((resolve) => {
    const timer = setTimeout(() => resolve(null), TIMEOUT);
    devicePosition()
      .then((found) => resolve(found && { latitude: found.latitude, longitude: found.longitude }))
      .catch(() => resolve(null))
      .finally(() => clearTimeout(timer));
  });
}
