import { reportPosition } from '@/api/courier/courier';
import { NOTICE_BEFORE_PERMISSION } from '@/core/buildFlags';
import { createStore } from '@/core/createStore';
import { apiStatus } from '@/core/failure';
import type { GeoPoint } from '@/core/geo';
import {
  isEmitting,
  openLocationSettings,
  readPermission,
  requestPermission,
  startUpdates,
  stopUpdates,
} from '@/features/courier/model/locationUpdates';

/** Whether the courier's position is being reported; null before the first attempt. */
export const emitting = createStore<boolean | null>(null);

let latest = Promise.resolve();

/** Starts and stops run in the order asked, so that an early stop can't end what a later start found running. */
const inTurn = (attempt: () => Promise<boolean>) =>
  (latest = latest
    .then(attempt)
    .catch(() => false)
    .then(emitting.set));

export const startEmitting = () =>
  inTurn(async () => {
    const granted = NOTICE_BEFORE_PERMISSION ? (await readPermission()).granted : await requestPermission();
    if (!granted) return stop();
    if (!(await isEmitting())) await startUpdates(reportFix);
    return true;
  });

export const stopEmitting = () => inTurn(stop);

async function stop() {
  if (await isEmitting()) await stopUpdates();
  return false;
}

/** The courier reads why before the system asks. */
export const needsNotice = async () => NOTICE_BEFORE_PERMISSION && !(await readPermission()).granted;

export async function askForLocation() {
  const { granted, canAskAgain } = await readPermission();
  if (!granted && !canAskAgain) return openLocationSettings();
  return (await requestPermission()) ? startEmitting() : stopEmitting();
}

/** A fix that doesn't arrive is dropped; a courier without a route is told to stop. */
export async function reportFix({ latitude, longitude }: GeoPoint) {
  try {
    await reportPosition({ latitude, longitude });
  } catch (failure) {
    if (apiStatus(failure) === 409) await stopEmitting();
  }
}
