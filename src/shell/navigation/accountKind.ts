import type { SessionUser } from '@/core/session/createSession';

/** Decides which home, tabs and pages a user has. */
export type AccountKind = 'panel' | 'vendor' | 'courier' | 'customer';

/** Users with any permission are staff and use the panel, whatever their role. Staff without one only shop. */
export function accountKind({ permissions, role }: Pick<SessionUser, 'permissions' | 'role'>): AccountKind {
  if (permissions.length > 0) return 'panel';
  return role === 'vendor' || role === 'courier' ? role : 'customer';
}
