import { apiStatus } from '@/core/server/failure';
import type { TextKey } from '@/texts/es';

/** Why a sign-in with Google or Facebook failed. `noAccount`: there is no account for this e-mail yet. */
export function signInRefusal(failure: unknown, registering: boolean): { key: TextKey; noAccount: boolean } {
  const status = apiStatus(failure);
  const noAccount = status === 404 && !registering;
  if (noAccount) return { key: 'auth:noAccountYet', noAccount };
  if (status === 404) return { key: 'legal:acceptRequired', noAccount };
  return { key: status === 403 ? 'auth:noEmailShared' : 'auth:failed', noAccount };
}

/** The text for a failed request: no connection, a server error, or `refused` for any other refusal. */
export function failureKey(failure: unknown, refused: TextKey): TextKey {
  const status = apiStatus(failure);
  if (status === null) return 'state.offline';
  return status === 429 || status >= 500 ? 'state.degraded' : refused;
}
