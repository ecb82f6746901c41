import { reportPosition } from '@/api/courier/courier';
import { NOTICE_BEFORE_PERMISSION } from '@/core/buildFlags';
import type { GeoPoint } from '@/core/geo';
import { apiStatus } from '@/core/server/failure';
import { createStore } from '@/core/storage/createStore';
import {
  hasServices,
  isEmitting,
  openLocationSettings,
  readPermission,
  requestPermission,
  requestServices,
  startUpdates,
  stopUpdates,
} from '@/features/courier/model/locationUpdates';

/** Whether the courier's position is being reported; null as long as nobody wants it. */
export const emitting = createStore<boolean | null>(null);

let latest = Promise.resolve();
/** Whether this run of the app has started the updates, and not one that the system has killed. */
let started = false;

/** Starts and stops run in the order asked, so that an early stop can't end what a later start found running. */
const inTurn = (attempt: () => Promise<boolean | null>) =>
  (latest = latest
    .then(attempt)
    .catch(() => false)
    .then(emitting.set));

export const startEmitting = () =>
  inTurn(async () => {
    const granted = NOTICE_BEFORE_PERMISSION ? (await readPermission()).granted : await requestPermission();
    if (!granted || !(await hasServices())) return stop(false);
    if (started && (await isEmitting())) return emitting.get();
    // A task that the system restores has lost its notice, without which it sends nothing from a pocket.
    await startUpdates(reportFix, emitting.set);
    started = true;
    return true;
  });

/** Never asks for the permission. */
export const resumeEmitting = async () => {
  if ((await readPermission()).granted) await startEmitting();
};

/** Nobody needs the position any more. */
export const stopEmitting = () => inTurn(() => stop(null));

const refuseEmitting = () => inTurn(() => stop(false));

async function stop<Outcome>(outcome: Outcome) {
  if (await isEmitting()) await stopUpdates();
  return outcome;
}

/** The courier reads why before the system asks. */
export const needsNotice = async () => NOTICE_BEFORE_PERMISSION && !(await readPermission()).granted;

export async function askForLocation() {
  const { granted, canAskAgain } = await readPermission();
  if (!granted && !canAskAgain) return openLocationSettings();
  if (!(await requestPermission())) return refuseEmitting();
  if (!(await hasServices())) await requestServices();
  return startEmitting();
}

/** A fix that doesn't arrive is dropped; a courier without a route is told to stop. */
export async function reportFix({ latitude, longitude }: GeoPoint) {
  try {
    await reportPosition({ latitude, longitude });
  } catch (failure) {
    if (apiStatus(failure) === 409) await refuseEmitting();
  }
}
