import { isOutsideAddress } from '@/core/externalLinks';

export const RETURNS_TO = 'web';

/** In the same tab: a new one may be blocked, and has no tokens, so the customer would come back signed out. */
export async function openGateway(address: string) {
  if (!isOutsideAddress(address)) return false;
  window.location.assign(address);
  return true;
}
