/*
 * Calls `gateVerdict` directly, without rendering a page. One table pairs a user, a need and a
 * path with the exact verdict; a second takes the real entries of `PAGES` and lists who gets in.
 * The users are spread from one customer, so each states just the fields in which it differs.
 */
import type { Permission } from '@/api/types/permission';
import type { SessionUser } from '@/core/session/createSession';
import { gateVerdict, type GateNeed } from '@/shell/navigation/access';
import { PAGES, type PagePath } from '@/shell/pages';

/**
 * Cast because only the fields that these cases rely on are filled in; every other user here
 * inherits them.
 */
const customer = { role: 'customer', permissions: [], runs_a_store: false } as unknown as SessionUser;
const vendor: SessionUser = { ...customer, role: 'vendor', runs_a_store: true };
const newVendor: SessionUser = { ...vendor, runs_a_store: false };
const courier: SessionUser = { ...customer, role: 'courier' };
const staff: SessionUser = { ...customer, role: 'admin', permissions: ['orders.read'] };
/**
 * Owes both steps at once, so that a case can show which one is asked for first.
 */
const owing: SessionUser = { ...courier, must_change_password: true, must_accept_agreement: true };

const sessionOf = (user: SessionUser | null) => ({
  status: user ? ('signedIn' as const) : ('signedOut' as const),
  user,
  // A guest has no user, and `!!` turns the resulting undefined into false.
  can: (permission: Permission) => !!user?.permissions.includes(permission),
});
const pass = { kind: 'pass' };
/**
 * With `home`, `Gate` calls `resetTo`; without it, `Gate` just replaces the page, as for signing
 * in and for an owed password.
 */
const go = (to: string, home = true) => ({ kind: 'go', to, home });

test.each<[string, SessionUser | null, GateNeed, string, object]>([
  [
    'a guest comes back after signing in',
    null,
    { signedIn: true },
    '/orders/7',
    go('/sign-in?next=%2Forders%2F7', false),
  ],
  ['a customer stays out of the back office', customer, { permission: 'areas.manage' }, '/admin/areas', go('/')],
  ['staff without permissions is a customer', { ...staff, permissions: [] }, { role: 'panel' }, '/admin', go('/')],
  ['a courier stays out of a store', courier, { role: 'vendor' }, '/vendor', go('/courier')],
  ['a store opens its panel', vendor, { role: 'vendor' }, '/vendor', pass],
  ['a vendor without a store applies for one', newVendor, { role: 'vendor' }, '/vendor', go('/vendor/apply')],
  [
    'a vendor with a permission is staff',
    { ...vendor, permissions: ['orders.read'] },
    { role: 'vendor' },
    '/vendor',
    go('/admin'),
  ],
  ['staff opens what it may read', staff, { permission: 'orders.read' }, '/admin/orders', pass],
  ['staff stays out of what it may not read', staff, { permission: 'staff.manage' }, '/admin/team', go('/admin')],
  ['the password comes before the agreement', owing, { signedIn: true }, '/agreement', go('/change-password', false)],
  ['the owed page itself opens', owing, { signedIn: true }, '/change-password', pass],
])('%s', (_, user, need, path, expected) => expect(gateVerdict(sessionOf(user), { need }, path)).toEqual(expected));

test('nobody is redirected before the session is known', () => {
  // Written out by hand, since `sessionOf` builds only signed-in and signed-out sessions.
  expect(
    gateVerdict({ status: 'loading', user: null, can: () => false }, { need: { role: 'panel' } }, '/admin'),
  ).toEqual({
    kind: 'wait',
  });
});

// The visitors must stand in the order of `people` below, since `toEqual` compares arrays by
// position.
test.each<[PagePath, string[]]>([
  ['/about', ['guest', 'customer', 'vendor', 'courier', 'staff']],
  ['/', ['guest', 'customer', 'staff']],
  ['/messages', ['guest', 'customer', 'courier', 'staff']],
  ['/messages/[id]', ['customer', 'vendor', 'courier', 'staff']],
  ['/vendor/apply', ['guest', 'customer', 'vendor', 'staff']],
  ['/profile/addresses', ['customer', 'staff']],
])('%s opens for %j', (page, visitors) => {
  const people = { guest: null, customer, vendor, courier, staff };
  // The route pattern itself serves as the path, so '/messages/[id]' is passed with its brackets.
  const opens = (user: SessionUser | null) => gateVerdict(sessionOf(user), PAGES[page], page).kind === 'pass';
  // `flatMap` drops the empty array of a user who is kept out: for '/profile/addresses', just
  // customer and staff remain.
  expect(Object.entries(people).flatMap(([name, user]) => (opens(user) ? name : []))).toEqual(visitors);
});
