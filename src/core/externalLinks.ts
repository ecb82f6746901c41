import { Linking } from 'react-native';

import { API_BASE_URL, DIAL_SCHEME } from '@/core/config';

/** Whether an address from the server may be opened or loaded: it has to be https, or on the backend's own host. */
export function isOutsideAddress(address: string) {
  const url = urlOf(address);
  return url?.protocol === 'https:' || (url?.protocol === 'http:' && url.host === urlOf(API_BASE_URL)?.host);
}

/** Opens a safe address or a phone number in another app. False if the address isn't safe or no app opens it. */
export async function openOutside(address: string) {
  if (!address.startsWith(DIAL_SCHEME) && !isOutsideAddress(address)) return false;
  return Linking.openURL(address).then(
    () => true,
    () => false,
  );
}

function urlOf(address: string) {
  try {
    return new URL(address);
  } catch {
    return null;
  }
}
