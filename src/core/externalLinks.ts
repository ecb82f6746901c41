import { Linking } from 'react-native';

import { API_BASE_URL, DIAL_SCHEME } from '@/core/config';

/** Whether an address that came in an answer may be opened or loaded: encrypted, or on the backend's own host. */
export function isOutsideAddress(address: string) {
  const url = urlOf(address);
  return url?.protocol === 'https:' || (url?.protocol === 'http:' && url.host === urlOf(API_BASE_URL)?.host);
}

/** Hands a checked address or a phone number to whatever app opens it; false when none does. */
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
