import { forgetDevice, registerDevice } from '@/api/devices/devices';
import type { SessionGateway } from '@/core/session/createSession';
import { sessionNumber } from '@/core/session/sessionNumber';
import { secureStorage } from '@/core/storage/storage';
import { listeningToken, stopListening } from '@/shell/notices/phoneNotices';

/** Milliseconds that a sign-out waits at most for each of its two requests. */
const PATIENCE = 3000;

/** The id of this phone's registration for push notices, or null. */
let enrolment: Promise<string | null> = Promise.resolve(null);

/** Registers this phone for the signed-in user's push notices, if the phone and the user allow it. */
export function enroll() {
  enrolment = enrolment.then(register).catch(() => null);
}

/** Called when nobody is signed in: unregisters the phone, in case the backend still sends notices to it. */
export function withdraw() {
  enrolment = enrolment.then(silence).catch(() => null);
}

async function register() {
  const begun = sessionNumber();
  const push_token = await listeningToken();
  if (!push_token || begun !== sessionNumber()) return null;
  const { device_id } = await registerDevice({ push_token, platform: 'android' });
  return device_id;
}

async function silence() {
  const comesBack = await secureStorage.get(); // there is a session, but no network to restore it
  if (!comesBack) await stopListening();
  return null;
}

/** Makes a sign-out first end the account's push notices on this phone. */
export const hushedOnSignOut = (gateway: SessionGateway): SessionGateway => ({
  ...gateway,
  signOut: async () => {
    await soon(hushThisPhone());
    await soon(gateway.signOut());
  },
});

async function hushThisPhone() {
  const registered = enrolment;
  enrolment = Promise.resolve(null);
  const device = await registered;
  if (device) await forgetDevice(device).catch(() => null);
}

function soon(answer: Promise<unknown>) {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise((resolve) => {
    timer = setTimeout(() => resolve(null), PATIENCE);
  });
  return Promise.race([answer, late]).finally(() => clearTimeout(timer));
}
