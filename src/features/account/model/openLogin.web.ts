import {
  dismissAuthSession,
  openAuthSessionAsync,
  type WebBrowserAuthSessionResult,
  WebBrowserResultType,
} from 'expo-web-browser';

import { onActive } from '@/core/appState';

/** In milliseconds: a login that has ended leads back to the shop, too, and is heard of within that. */
const ENDS_WITHIN = 1000;

/** A phone's browser opens a tab for it: whoever comes back to the shop's own tab without an answer has turned back. */
export async function openLogin(address: string, returnTo: string) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stop = () => {};
  const turnedBack = new Promise<WebBrowserAuthSessionResult>((resolve) => {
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
  return Promise.race([openAuthSessionAsync(address, returnTo), turnedBack]).finally(() => {
    stop();
    clearTimeout(timer);
  });
}

/** Drops what a login has left for a shop's tab that waits for it no more. */
export function forgetLogin() {
  for (const key of Object.keys(localStorage)) if (key.startsWith('ExpoWebBrowser')) localStorage.removeItem(key);
}
