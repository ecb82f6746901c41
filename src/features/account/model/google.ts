import { GoogleSignin, isErrorWithCode, statusCodes } from '@react-native-google-signin/google-signin';

import type { ConfigGoogle } from '@/api/types/configGoogle';

/** Whether this build can sign in with Google. */
export const ASKS_GOOGLE = true;

export const configureGoogle = ({ web, ios }: Pick<ConfigGoogle, 'web' | 'ios'>) =>
  GoogleSignin.configure({ webClientId: web, iosClientId: ios || undefined, offlineAccess: false });

/** A token for one sign-in, or null if the user cancels. Access to the Google account is revoked at once. */
export async function googleToken() {
  await GoogleSignin.hasPlayServices();
  const { data } = await GoogleSignin.signIn();
  const token = data?.idToken;
  if (token) await GoogleSignin.clearCachedAccessToken(token);
  const revoked = GoogleSignin.revokeAccess();
  if (token) await revoked;
  else await revoked.catch(() => null); // there may be no access to revoke
  return token || null;
}

export const isGoogleCancellation = (failure: unknown) =>
  isErrorWithCode(failure) && failure.code === statusCodes.SIGN_IN_CANCELLED;
