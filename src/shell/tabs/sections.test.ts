import type { Permission } from '@/api/types/permission';
import { translate as t } from '@/core/format/translation';
import { adminTabs, sectionEntries } from '@/shell/tabs/adminSections';
import { customerTabs } from '@/shell/tabs/customerSections';
import { spokenSection } from '@/shell/tabs/sections';
import { hubShelves, storeDoor, vendorTabs } from '@/shell/tabs/vendorSections';

/** A Monday. */
const at = (clock: string) => new Date(`2026-06-01T${clock}`);
const span = (opens_at: string, closes_at: string, weekday = 0) => ({ weekday, opens_at, closes_at });
const split = [span('15:00', '19:00'), span('09:00:00', '13:00:00')];
const plain = (text?: string) => text?.replaceAll('\u00a0', ' ');

test('a screen reader says that the cart is empty', () => {
  const cart = customerTabs(t, {}).find(({ key }) => key === 'cart')!;
  expect(spokenSection(cart)).toBe('Carrito, 0 artículos');
});

test('the store tab shows the count of the sections behind it', () => {
  const counted = vendorTabs(t, { messages: 2, returns: 3 });
  expect(counted.map(({ key, count }) => [key, count])).toEqual([
    ['suborders', undefined],
    ['products', undefined],
    ['messages', 2],
    ['settlements', undefined],
    ['store', 3],
  ]);
  expect(counted.at(-1)).toMatchObject({
    countLabel: '3 por revisar',
    holds: expect.arrayContaining(['returns', 'profile']),
  });
});

test.each([
  ['no hours at all', [], undefined],
  ['closed today', [span('09:00', '19:00', 3)], 'Hoy no abre'],
  ['one stretch', [span('09:00', '19:00')], 'Hoy de 9:00 a. m. a 7:00 p. m.'],
  ['two stretches', split, 'Hoy de 9:00 a. m. a 1:00 p. m. y de 3:00 p. m. a 7:00 p. m.'],
])("the hub's hours: %s", (_, week, caption) => {
  const rows = hubShelves(t, { week, now: at('14:00') }).flatMap((shelf) => shelf.rows);
  expect(plain(rows.find(({ key }) => key === 'hours')?.caption)).toBe(caption);
  expect(rows.find(({ key }) => key === 'returns')?.caption).toBeUndefined();
});

test('a store shows until when it is open', () => {
  const open = { open_now: true, closed_until: null, opens_at: null };
  expect(plain(storeDoor(t, open, split, at('14:00')).label)).toBe('Abierta hasta las 7:00 p. m.');
  expect(storeDoor(t, open, split, at('20:00')).label).toBe('Abierta');
  expect(storeDoor(t, { ...open, open_now: false }, split, at('14:00'))).toEqual({
    open: false,
    label: 'Cerrada',
    caption: undefined,
  });
});

test.each<[Permission[], string[], string[], string[]]>([
  [
    ['support.read', 'support.reply'],
    ['support', 'store-chats'],
    ['panel', 'shop', 'profile'],
    ['support', 'store-chats'],
  ],
  [['orders.read'], ['today', 'orders'], ['panel', 'orders', 'shop', 'profile'], ['today']],
])('staff that may %s', (permissions, menu, tabs, held) => {
  const can = (permission: Permission) => permissions.includes(permission);
  expect(sectionEntries(t, can, { support: 4 }).map(({ key }) => key)).toEqual(menu);
  expect(adminTabs(t, can).map(({ key }) => key)).toEqual(tabs);
  expect(adminTabs(t, can)[0]).toMatchObject({ holds: held });
});
