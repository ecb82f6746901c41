import { useSyncExternalStore } from 'react';

import { apiStatus } from '@/core/failure';
import { sessionNumber } from '@/core/session/sessionNumber';

type Renewer = () => Promise<string | null>;

let renewer: Renewer | null = null;
let running: Promise<string | null> | null = null;
let renewals = 0;
const watchers = new Set<() => void>();

/** The session says how tokens are renewed; ends what it began. */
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
      if (token) {
        renewals += 1;
        for (const changed of watchers) changed();
      }
      return token;
    });
  return running;
}

/** Changes with every new token, for what keeps one, such as a picture's headers. */
export function useRenewals() {
  return useSyncExternalStore(watch, () => renewals);
}

function watch(changed: () => void) {
  watchers.add(changed);
  return () => watchers.delete(changed);
}

/** For files, which are fetched past the transport: refused for its token, a call is made once more with a new one. */
export async function withRenewal<T>(call: () => Promise<T>): Promise<T> {
  const begun = sessionNumber();
  try {
    return await call();
  } catch (failure) {
    if (apiStatus(failure) !== 401 || !(await renewSession()) || begun !== sessionNumber()) throw failure;
    return call();
  }
}
