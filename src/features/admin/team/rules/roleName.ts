import type { Role } from '@/api/types/role';
import type { Translate } from '@/core/format/translation';

/** What the staff call a role; those outside the back office have no name there. */
export const roleName = (t: Translate, role: Role) =>
  role === 'customer' || role === 'vendor' || role === 'courier' ? role : t(`admin:team.roles.${role}`);
