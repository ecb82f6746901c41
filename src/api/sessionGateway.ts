import {
  changeOwnPassword,
  closeOwnAccount,
  getReadMeQueryKey,
  refreshSession,
  signInWithFacebook,
  signInWithGoogle,
  signInWithPassword,
  signOut,
} from '@/api/auth/auth';
import type { Account } from '@/api/types/account';
import { apiFetch } from '@/core/server/transport';
import type { SessionGateway } from '@/core/session/createSession';

/** The app stores the refresh token itself, so it has to come in the response body. */
const refresh_in_cookie = false;

export const sessionGateway: SessionGateway = {
  signIn: (id_token, nonce, accepts_policies, invite_code) =>
    signInWithGoogle({ id_token, nonce, accepts_policies, refresh_in_cookie, invite_code }),
  signInWithFacebook: (credential, accepts_policies, invite_code) =>
    signInWithFacebook({ ...credential, accepts_policies, refresh_in_cookie, invite_code }),
  signInWithPassword: (email, password) => signInWithPassword({ email, password, refresh_in_cookie }),
  changePassword: (current_password, new_password) => changeOwnPassword({ current_password, new_password }),
  refresh: (refresh_token) => refreshSession({ refresh_token }),
  me: async (accessToken) => {
    const [url] = getReadMeQueryKey();
    const headers = accessToken ? { Authorization: `Bearer ${accessToken}` } : undefined;
    return userOf(await apiFetch<Account>({ url, method: 'GET', headers }));
  },
  signOut: () => signOut(),
  closeAccount: () => closeOwnAccount(),
};

const userOf = (account: Account) => ({
  id: account.id,
  email: account.email,
  full_name: account.full_name,
  role: account.role,
  avatar_url: account.avatar_url,
  phone: account.phone,
  phone_verified: account.phone_verified ?? false,
  vendor_id: account.vendor_id ?? null,
  runs_a_store: account.runs_a_store ?? false,
  courier_id: account.courier_id ?? null,
  must_change_password: account.must_change_password ?? false,
  must_accept_agreement: account.must_accept_agreement ?? false,
  must_accept_policies: account.must_accept_policies ?? false,
  permissions: account.permissions ?? [],
});
