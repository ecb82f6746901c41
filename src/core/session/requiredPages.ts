import type { SessionUser } from '@/core/session/createSession';

export const CHANGE_PASSWORD_PATH = '/change-password';
const AGREEMENT_PATH = '/agreement';
export const TERMS_PATH = '/terms';
export const PRIVACY_PATH = '/privacy';

/** The page that a user has to complete before any other opens. */
export function owedPath(user: SessionUser) {
  if (user.must_change_password) return CHANGE_PASSWORD_PATH;
  return user.must_accept_agreement ? AGREEMENT_PATH : null;
}

/** Whether to ask for the policies' acceptance: not on the pages of the policies themselves. */
export const asksForPolicies = (user: SessionUser | null, path: string) =>
  !!user?.must_accept_policies && path !== TERMS_PATH && path !== PRIVACY_PATH;
