import type { Role } from '@/api/types/role';
import type { Translate } from '@/core/format/translation';

type MaybeRole = Role | null | undefined;

export const buys = (role: MaybeRole) => role === 'customer';

/** Whether users of this role may close their own account. */
export const closesItself = (role: MaybeRole) => role === 'customer' || role === 'vendor';

export const closureMessage = (t: Translate, role: MaybeRole) =>
  t(role === 'vendor' ? 'auth:closure.storeMessage' : 'auth:closure.message');

/** Stores and couriers only see their own pages, not the shop. */
export const keptInAPanel = (role: MaybeRole) => role === 'vendor' || role === 'courier';
