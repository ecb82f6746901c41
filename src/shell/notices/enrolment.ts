import { forgetDevice, registerDevice } from '@/api/devices/devices';
import type { SessionGateway } from '@/core/session/createSession';
import { sessionNumber } from '@/core/session/sessionNumber';
import { secureStorage } from '@/core/storage/storage';
import { listeningToken, stopListening } from '@/shell/notices/phoneNotices';

/** Signing out waits no longer than this for its notices to end, and as long for the account to be left. */
const PATIENCE = 3000;

/** The id of this phone's registration, once there is one. */
let enrolment: Promise<string | null> = Promise.resolve(null);

/** Lets this phone get the notices of whoever is signed in, as far as that is possible. */
export function enroll() {
  enrolment = enrolment.then(register).catch(() => null);
}

/** For when nobody is signed in: the phone stops listening, as the backend may not have been told. */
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
  const comesBack = await secureStorage.get(); // without a network a session can't be restored yet
  if (!comesBack) await stopListening();
  return null;
}

/** Before it signs out, the phone stops getting the account's notices. On a bad network neither is waited for long. */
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
