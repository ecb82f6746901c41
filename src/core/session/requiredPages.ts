import type { SessionUser } from '@/core/session/createSession';

export const CHANGE_PASSWORD_PATH = '/change-password';
const AGREEMENT_PATH = '/agreement';
export const TERMS_PATH = '/terms';
export const PRIVACY_PATH = '/privacy';

/** The page that a user must deal with before any other. */
export function owedPath(user: SessionUser) {
  if (user.must_change_password) return CHANGE_PASSWORD_PATH;
  return user.must_accept_agreement ? AGREEMENT_PATH : null;
}

/** Not on the pages that one has to read for it. */
export const asksForPolicies = (user: SessionUser | null, path: string) =>
  !!user?.must_accept_policies && path !== TERMS_PATH && path !== PRIVACY_PATH;
