import {
  dismissAuthSession,
  openAuthSessionAsync,
  type WebBrowserAuthSessionResult,
  WebBrowserResultType,
} from 'expo-web-browser';

import { onActive } from '@/core/appState';

/** Milliseconds that a finished login may take to report its result after the shop's tab is visible again. */
const ENDS_WITHIN = 1000;

/** On a phone, the login opens in its own tab. It counts as cancelled if the user returns to the shop's tab without a result. */
export async function openLogin(address: string, returnTo: string) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stop = () => {};
  const cancelled = new Promise<WebBrowserAuthSessionResult>((resolve) => {
    const giveUp = () => {
      if (document.hidden) return;
      dismissAuthSession();
      resolve({ type: WebBrowserResultType.CANCEL });
    };
    stop = onActive(() => {
      clearTimeout(timer);
      timer = setTimeout(giveUp, ENDS_WITHIN);
    });
  });
  return Promise.race([openAuthSessionAsync(address, returnTo), cancelled]).finally(() => {
    stop();
    clearTimeout(timer);
  });
}

/** Deletes the result of a login for which no tab waits any more. */
export function forgetLogin() {
  for (const key of Object.keys(localStorage)) if (key.startsWith('ExpoWebBrowser')) localStorage.removeItem(key);
}
