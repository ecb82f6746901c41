import { GoogleSignin, isErrorWithCode, statusCodes } from '@react-native-google-signin/google-signin';

import type { ConfigGoogle } from '@/api/types/configGoogle';

/** Whether this build can ask Google who somebody is. */
export const ASKS_GOOGLE = true;

export const configureGoogle = ({ web, ios }: Pick<ConfigGoogle, 'web' | 'ios'>) =>
  GoogleSignin.configure({ webClientId: web, iosClientId: ios || undefined, offlineAccess: false });

/** A token for one sign-in; null when the person turned back. The app keeps no access to their Google account. */
export async function googleToken() {
  await GoogleSignin.hasPlayServices();
  const { data } = await GoogleSignin.signIn();
  const token = data?.idToken;
  if (token) await GoogleSignin.clearCachedAccessToken(token);
  const revoked = GoogleSignin.revokeAccess();
  if (token) await revoked;
  else await revoked.catch(() => null); // there may be none to revoke
  return token || null;
}

export const turnedBackFromGoogle = (failure: unknown) =>
  isErrorWithCode(failure) && failure.code === statusCodes.SIGN_IN_CANCELLED;
