import type { Role } from '@/api/types/role';
import type { Translate } from '@/core/format/translation';

type MaybeRole = Role | null | undefined;

export const buys = (role: MaybeRole) => role === 'customer';

/** Whether accounts of this role may close themselves. */
export const closesItself = (role: MaybeRole) => role === 'customer' || role === 'vendor';

export const closureMessage = (t: Translate, role: MaybeRole) =>
  t(role === 'vendor' ? 'auth:closure.storeMessage' : 'auth:closure.message');

/** Stores and couriers see pages of their own, and nothing of the shop. */
export const keptInAPanel = (role: MaybeRole) => role === 'vendor' || role === 'courier';
