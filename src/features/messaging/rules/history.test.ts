import type { ThreadMessage } from '@/api/types/threadMessage';
import { leftToSend, logRows, olderThan, ownLine, promoOf, unsent } from '@/features/messaging/rules/history';

const line = (message_id: string, more: Partial<ThreadMessage> = {}): ThreadMessage => ({
  message_id,
  body: 'Hola',
  mine: true,
  created_at: '2024-03-01T15:00:00Z',
  ...more,
});

test('a page without lines ends the paging, whatever it says', () => {
  expect(olderThan({ earlier: true, items: [] })).toBeUndefined();
});

test('the oldest day gets its heading, and the opening its place, only when nothing older can come', () => {
  const lines = [line('a'), line('b', { created_at: '2024-03-03T15:00:00Z', about_thread_id: 't' })];
  const kinds = (whole: boolean) => logRows(lines, whole, true).map(({ kind }) => kind);
  expect(kinds(false)).toEqual(['line', 'day', 'notice', 'end']);
  expect(kinds(true)).toEqual(['opening', 'day', 'line', 'day', 'notice', 'end']);
});

test.each([
  ['favorite_on_sale', 'olla', { to: 'product', slug: 'olla' }],
  ['favorite_on_sale', null, null],
  ['wheel_ready', null, { to: 'wheel', slug: null }],
  ['something_new', 'olla', null],
])('the promotion %s about %s', (promo, product_slug, expected) => {
  expect(promoOf(line('a', { promo: promo as never, product_slug }))).toEqual(expected);
});

test.each<[string, ThreadMessage[], string | undefined]>([
  ['a new own line', [line('a'), line('b')], 'b'],
  ['one that was there before', [line('z'), line('a')], undefined],
  ["the other side's", [line('a'), line('b', { mine: false })], undefined],
])('a send in doubt, and %s with its text', (_, lines, expected) => {
  expect(ownLine(lines, 'Hola', 'a')?.message_id).toBe(expected);
});

test.each([
  [' Hola ', '', ' Hola '],
  ['Hola  y adiós', 'y adiós', 'Hola\ny adiós'],
  ['Otra cosa', 'Otra cosa', 'Otra cosa'],
])('of the draft "%s", "%s" stays when "Hola" has been sent, and "%s" when it has not', (draft, left, kept) => {
  expect([leftToSend(draft, 'Hola'), unsent(draft, 'Hola')]).toEqual([left, kept]);
});
