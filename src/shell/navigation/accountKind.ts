import type { SessionUser } from '@/core/session/createSession';

/** Decides a user's home, tabs and screens. */
export type AccountKind = 'panel' | 'vendor' | 'courier' | 'customer';

/** Whoever holds a permission works in the back office, whatever the role; staff without one only shops. */
export function accountKind({ permissions, role }: Pick<SessionUser, 'permissions' | 'role'>): AccountKind {
  if (permissions.length > 0) return 'panel';
  return role === 'vendor' || role === 'courier' ? role : 'customer';
}
