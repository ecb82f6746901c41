import type { Role } from '@/api/types/role';
import type { StoreThread } from '@/api/types/storeThread';
import type { Translate } from '@/core/format/translation';

export const roleLabel = (t: Translate, role: Role) =>
  role === 'customer' || role === 'vendor' || role === 'courier'
    ? t(`support:role.${role}`)
    : t(`admin:team.roles.${role}`);

/** The conversations grouped by store, in the order in which the stores first appear. */
export const byStore = (threads: readonly StoreThread[]) =>
  [...new Map(threads.map(({ vendor_id, vendor_name }) => [vendor_id, vendor_name]))].map(([id, name]) => ({
    id,
    name,
    threads: threads.filter(({ vendor_id }) => vendor_id === id),
  }));
