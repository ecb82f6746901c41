import { forgetDevice, registerDevice } from '@/api/devices/devices';
import type { SessionGateway } from '@/core/session/createSession';
import { sessionNumber } from '@/core/session/sessionNumber';
import { listeningToken } from '@/shell/phoneNotices';

/** Signing out waits no longer than this for each answer about the phone's notices. */
const PATIENCE = 4000;

/** The id of this phone's registration, once there is one. */
let enrolment: Promise<string | null> = Promise.resolve(null);

/** Lets this phone get the notices of whoever is signed in, as far as that is possible. */
export function enroll() {
  enrolment = register().catch(() => null);
}

async function register() {
  const begun = sessionNumber();
  const push_token = await listeningToken();
  if (!push_token || begun !== sessionNumber()) return null;
  const { device_id } = await registerDevice({ push_token, platform: 'android' });
  return device_id;
}

/** Before it signs out, the phone stops getting the account's notices. */
export const hushedOnSignOut = (gateway: SessionGateway): SessionGateway => ({
  ...gateway,
  signOut: async () => {
    await hushThisPhone();
    return gateway.signOut();
  },
});

async function hushThisPhone() {
  const device = await soon(enrolment);
  enrolment = Promise.resolve(null);
  if (device) await soon(forgetDevice(device).catch(() => null));
}

const soon = <T>(answer: Promise<T>) =>
  Promise.race([answer, new Promise<null>((resolve) => setTimeout(resolve, PATIENCE, null))]);
