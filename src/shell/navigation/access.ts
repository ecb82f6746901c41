import type { Permission } from '@/api/types/permission';
import type { Session, SessionUser } from '@/core/session/createSession';
import { owedPath } from '@/core/session/requiredPages';
import { accountKind, type AccountKind } from '@/shell/navigation/accountKind';
import {
  ADMIN_ROOT,
  COURIER_ROOT,
  HOME_PATH,
  signInHref,
  VENDOR_APPLY_PATH,
  VENDOR_ROOT,
} from '@/shell/navigation/paths';

/** What a user needs to open a protected page. All of them also need a signed-in user. */
export type GateNeed = { role?: AccountKind; permission?: Permission; signedIn?: true };

/** Who may open a page. */
export type PageAccess = {
  /** Without it, guests may open the page too. */
  need?: GateNeed;
  /** Users who are redirected to their home. */
  closedTo?: AccountKind[];
};

/** With `home`, `to` is the user's home, and all open pages are closed. */
export type GateVerdict =
  | { kind: 'wait' }
  | { kind: 'offline' }
  | { kind: 'pass' }
  | { kind: 'go'; to: string; home: boolean };

export function roleHome(user: SessionUser) {
  const homes = {
    panel: ADMIN_ROOT,
    vendor: user.runs_a_store ? VENDOR_ROOT : VENDOR_APPLY_PATH,
    courier: COURIER_ROOT,
    customer: HOME_PATH,
  };
  return homes[accountKind(user)];
}

export function gateVerdict(
  { status, user, can, unreachable }: Pick<Session, 'status' | 'user' | 'can'> & { unreachable?: boolean },
  { need, closedTo }: PageAccess,
  path: string,
): GateVerdict {
  if (user && closedTo?.includes(accountKind(user))) return { kind: 'go', to: roleHome(user), home: true };
  if (!need) return { kind: 'pass' };
  if (status === 'loading') return { kind: 'wait' };
  if (unreachable) return { kind: 'offline' };
  if (!user) return { kind: 'go', to: signInHref(path), home: false };

  const owed = owedPath(user);
  if (owed && owed !== path) return { kind: 'go', to: owed, home: false };

  const { role, permission } = need;
  const fits = !role || (accountKind(user) === role && (role !== 'vendor' || user.runs_a_store));
  const may = !permission || can(permission);
  return fits && may ? { kind: 'pass' } : { kind: 'go', to: roleHome(user), home: true };
}
