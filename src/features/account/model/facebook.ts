import { createURL } from 'expo-linking';

import { startFacebookSignIn } from '@/api/auth/auth';
import { isOutsideAddress } from '@/core/externalLinks';
import { uniqueId } from '@/core/uniqueId';
import { openLogin } from '@/features/account/model/openLogin';
import { FACEBOOK_RETURN_PATH, facebookTicket } from '@/features/account/rules/facebookReturn';

/** Signs in on Facebook's own page. Null if the user cancels. */
export async function facebookCredential() {
  const return_to = createURL(FACEBOOK_RETURN_PATH);
  const nonce = uniqueId();
  const { url } = await startFacebookSignIn({ return_to, nonce });
  if (!isOutsideAddress(url)) throw new Error(`Not an address to open: ${url}`);

  const end = await openLogin(url, return_to);
  const ticket = end.type === 'success' ? facebookTicket(end.url) : null;
  return ticket ? { ticket, nonce } : null;
}
