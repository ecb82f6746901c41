import { apiStatus } from '@/core/server/failure';
import type { TextKey } from '@/texts/es';

/** Why signing in with Google or Facebook failed, and whether it was for want of an account. */
export function signInRefusal(failure: unknown, registering: boolean): { key: TextKey; noAccount: boolean } {
  const status = apiStatus(failure);
  const noAccount = status === 404 && !registering;
  if (noAccount) return { key: 'auth:noAccountYet', noAccount };
  if (status === 404) return { key: 'legal:acceptRequired', noAccount };
  return { key: status === 403 ? 'auth:noEmailShared' : 'auth:failed', noAccount };
}

/** Why something failed: `refused` where the server said no, else that there is no connection or no server at work. */
export function failureKey(failure: unknown, refused: TextKey): TextKey {
  const status = apiStatus(failure);
  if (status === null) return 'state.offline';
  return status === 429 || status >= 500 ? 'state.degraded' : refused;
}
