import { apiStatus } from '@/core/server/failure';
import { sessionNumber } from '@/core/session/sessionNumber';
import { createStore, useStore } from '@/core/storage/createStore';

type Renewer = () => Promise<string | null>;

let renewer: Renewer | null = null;
let running: Promise<string | null> | null = null;
const renewals = createStore(0);

/** For the session, which knows how tokens are renewed; call what it returns to undo it. */
export function registerRenewer(own: Renewer) {
  renewer = own;
  return () => {
    if (renewer === own) renewer = null;
  };
}

/** The new access token, or null when there is none to be had; whoever asks during a renewal shares it. */
export function renewSession() {
  if (!renewer) return Promise.resolve(null);
  running ??= renewer()
    .catch(() => null)
    .then((token) => {
      running = null;
      if (token) renewals.set(renewals.get() + 1);
      return token;
    });
  return running;
}

/** Changes with every new token, for whatever holds one, such as a picture's headers. */
export const useRenewals = () => useStore(renewals);

/** For files, which bypass the transport: repeats a call once, with a new token, if the old one was refused. */
export async function withRenewal<T>(call: () => Promise<T>): Promise<T> {
  const begun = sessionNumber();
  try {
    return await call();
  } catch (failure) {
    if (apiStatus(failure) !== 401 || !(await renewSession()) || begun !== sessionNumber()) throw failure;
    return call();
  }
}
