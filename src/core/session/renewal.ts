import { apiStatus } from '@/core/server/failure';
import { sessionNumber } from '@/core/session/sessionNumber';
import { createStore, useStore } from '@/core/storage/createStore';

type Renewer = () => Promise<string | null>;

let renewer: Renewer | null = null;
let running: Promise<string | null> | null = null;
const renewals = createStore(0);

/** Called by the session, which knows how to renew tokens. Returns the function that unregisters it. */
export function registerRenewer(own: Renewer) {
  renewer = own;
  return () => {
    if (renewer === own) renewer = null;
  };
}

/** Renews the access token, or resolves to null if that fails. Calls during a renewal share its result. */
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

/** Changes with every new token, so that components that hold one, as in a picture's headers, render again. */
export const useRenewals = () => useStore(renewals);

/** For file transfers, which don't go through `apiFetch`: repeats a call once with a new token after a 401. */
export async function withRenewal<T>(call: () => Promise<T>): Promise<T> {
  const begun = sessionNumber();
  try {
    return await call();
  } catch (failure) {
    if (apiStatus(failure) !== 401 || !(await renewSession()) || begun !== sessionNumber()) throw failure;
    return call();
  }
}
