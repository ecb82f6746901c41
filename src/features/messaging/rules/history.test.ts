import type { ThreadMessage } from '@/api/types/threadMessage';
import { logRows, olderThan, type OutgoingLine, promoOf, withOutgoing } from '@/features/messaging/rules/history';

const line = (message_id: string, more: Partial<OutgoingLine> = {}): OutgoingLine => ({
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

test('a line stands once in the log, also when the history has it before the answer to its sending', () => {
  const at = (second: number) => `2024-03-01T15:00:0${second}Z`;
  const before = line('a', { created_at: at(1) });
  const sent = line('b', { created_at: at(2) });
  const sameWords = line('waiting 1', { created_at: at(9), waiting: true });
  const idsOf = (lines: ThreadMessage[], after: string) =>
    withOutgoing(lines, [sent, sameWords], after).map(({ message_id }) => message_id);

  expect(idsOf([before], at(2))).toEqual(['a', 'b', 'waiting 1']);
  expect(idsOf([before, sent], at(2))).toEqual(['a', 'b', 'waiting 1']);
  expect(idsOf([before, sent, line('c', { created_at: at(3) })], at(2))).toEqual(['a', 'b', 'c']);
});
