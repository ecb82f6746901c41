import type { Role } from '@/api/types/role';
import type { Translate } from '@/core/format/translation';

/** A role's name in the back office. Roles outside of it have none. */
export const roleName = (t: Translate, role: Role) =>
  role === 'customer' || role === 'vendor' || role === 'courier' ? role : t(`admin:team.roles.${role}`);
