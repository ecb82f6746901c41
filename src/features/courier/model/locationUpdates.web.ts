import type { GeoPoint } from '@/core/geo';
import { type LocationPermission, UPDATES } from '@/features/courier/rules/updates';

const METRES_PER_DEGREE = 111_320;

/** Some browsers allow it for one visit, but still report the permission as "prompt". */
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

/** A browser reports a missing position by an error of the watch below. */
export const hasServices = () => Promise.resolve(true);

export const requestServices = () => Promise.resolve();

/** A page can't open the browser's settings. */
export const openLocationSettings = () => Promise.resolve();

export const isEmitting = () => Promise.resolve(stop !== null);

/** Not needed: the watch below reports it. */
export const followServices = () => () => undefined;

/** Watches the position while the tab is open, and reports it no more often than a phone would. */
export async function startUpdates(onFix: (point: GeoPoint) => unknown, onFound: (found: boolean) => void) {
  let reported: GeoPoint | undefined;
  let latest: GeoPoint;
  let pause: ReturnType<typeof setTimeout> | undefined;

  const reportIfMoved = () => {
    pause = undefined;
    if (reported && metresBetween(reported, latest) < UPDATES.distanceInterval) return;
    reported = latest;
    pause = setTimeout(reportIfMoved, UPDATES.timeInterval);
    onFix(reported);
  };
  const watch = navigator.geolocation.watchPosition(
    ({ coords: { latitude, longitude } }) => {
      latest = { latitude, longitude };
      onFound(true);
      if (!pause) reportIfMoved();
    },
    ({ code, PERMISSION_DENIED }) => {
      if (code === PERMISSION_DENIED) void stopUpdates(); // the browser has ended the watch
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
