import type { GeoPoint } from '@/core/geo';
import { type LocationPermission, UPDATES } from '@/features/courier/rules/updates';

const METRES_PER_DEGREE = 111_320;

/** Some browsers allow it for one visit, and go on saying that they would ask. */
let allowed = false;
let stop: (() => void) | null = null;

export async function readPermission(): Promise<LocationPermission> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  return { granted: state === 'granted' || (allowed && state === 'prompt'), canAskAgain: state !== 'denied' };
}

export async function requestPermission() {
  allowed =
    (await readPermission()).granted ||
    (await new Promise<boolean>((answer) =>
      navigator.geolocation.getCurrentPosition(
        () => answer(true),
        (failure) => answer(failure.code !== failure.PERMISSION_DENIED),
      ),
    ));
  return allowed;
}

/** A browser that finds no position says so at each fix. */
export const hasServices = () => Promise.resolve(true);

export const requestServices = () => Promise.resolve();

/** A page can't open the browser's settings. */
export const openLocationSettings = () => Promise.resolve();

export const isEmitting = () => Promise.resolve(stop !== null);

/** The watch itself tells. */
export const followServices = () => () => undefined;

/** While the tab lives. A move that comes too soon is told when the pause is over; a position may be lost, and found again. */
export async function startUpdates(onFix: (point: GeoPoint) => unknown, onFound: (found: boolean) => void) {
  let told: GeoPoint | undefined;
  let latest: GeoPoint;
  let pause: ReturnType<typeof setTimeout> | undefined;

  const consider = () => {
    pause = undefined;
    if (told && metresBetween(told, latest) < UPDATES.distanceInterval) return;
    told = latest;
    pause = setTimeout(consider, UPDATES.timeInterval);
    onFix(told);
  };
  const watch = navigator.geolocation.watchPosition(
    ({ coords: { latitude, longitude } }) => {
      latest = { latitude, longitude };
      onFound(true);
      if (!pause) consider();
    },
    ({ code, PERMISSION_DENIED }) => {
      if (code === PERMISSION_DENIED) void stopUpdates(); // the browser watches no further
      onFound(false);
    },
  );
  stop = () => {
    navigator.geolocation.clearWatch(watch);
    clearTimeout(pause);
  };
}

export async function stopUpdates() {
  stop?.();
  stop = null;
}

const metresBetween = (one: GeoPoint, other: GeoPoint) =>
  METRES_PER_DEGREE *
  Math.hypot(
    one.latitude - other.latitude,
    (one.longitude - other.longitude) * Math.cos((one.latitude * Math.PI) / 180),
  );
