import type { Role } from '@/api/types/role';
import type { Translate } from '@/core/translation';

type MaybeRole = Role | null | undefined;

/** Where a role works, and what else it opens there. */
const PANELS: Partial<Record<Role, { root: string; others: string[] }>> = {
  vendor: { root: '/vendor', others: [] },
  courier: { root: '/courier', others: ['/messages'] },
};

/** The payment pages, open from every panel. */
const PAY_PAGE_ROOT = '/pay';
const SHARED_PAGES = [
  '/profile/sessions',
  '/change-password',
  '/agreement',
  '/about',
  '/privacy',
  '/terms',
  '/sign-in',
  '/invite', // only to be told that it is no use to them
];

export const buys = (role: MaybeRole) => role === 'customer';

/** Whether accounts of this role may close themselves. */
export const closesItself = (role: MaybeRole) => role === 'customer' || role === 'vendor';

export const closureMessage = (t: Translate, role: MaybeRole) =>
  t(role === 'vendor' ? 'auth:closure.storeMessage' : 'auth:closure.message');

export const keptInAPanel = (role: MaybeRole) => !!role && role in PANELS;

export function leavesItsPanel(role: MaybeRole, path: string) {
  const panel = role && PANELS[role];
  if (!panel || path === '/profile' || path.startsWith('/messages/')) return false;
  return ![panel.root, ...panel.others, PAY_PAGE_ROOT, ...SHARED_PAGES].some(
    (open) => path === open || path.startsWith(`${open}/`),
  );
}
