import { fireEvent, screen } from '@testing-library/react-native';

import { SELLS_IN_APP } from '@/core/buildFlags';
import { VendorMembershipScreen } from '@/features/vendor/money/screens/VendorMembershipScreen';

import { chargesOf } from '../../../../../backend/books/memberships';
import { people } from '../../../../../backend/people';
import { renderScreen } from '../../../../../test/renderScreen';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['answer', /^Pago aprobado/, 1],
  ['request', /^No pudimos cambiar/, 0],
] as const)('a charge whose %s is lost is told as it went', async (lose, told, charges) => {
  const { db } = await renderScreen(<VendorMembershipScreen />, { as: 'vendor' });
  db.switches.set('chargeVendorMembership', { lose, times: 1 });
  fireEvent.press(await screen.findByText(/^Hazte VIP por/));
  fireEvent.press(await screen.findByText(/^Pagar \$/));
  expect(await screen.findByText(told)).toBeOnTheScreen();
  expect(chargesOf(db, db.stores.get(people.vendor.vendor_id!))).toHaveLength(charges);
});

test("a store can't join while cards aren't accepted", async () => {
  await renderScreen(<VendorMembershipScreen />, { as: 'vendor', prepare: (db) => (db.plan.payable = false) });
  expect(await screen.findByText(/todavía no está disponible/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: /^Hazte VIP por/ })).toBeDisabled();
});

test('a build that sells nothing names no price', async () => {
  jest.replaceProperty(SELLS_IN_APP, 'membership', false);
  await renderScreen(<VendorMembershipScreen />, { as: 'vendor' });
  expect(await screen.findByText('Sin membresía VIP')).toBeOnTheScreen();
  expect(screen.queryByText(/\$/)).toBeNull();
});
