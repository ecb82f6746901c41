import type { ThreadMessage } from '@/api/types/threadMessage';
import { logRows, olderThan, type OutgoingMessage, promoOf, withOutgoing } from '@/features/messaging/rules/history';

const message = (message_id: string, more: Partial<OutgoingMessage> = {}): OutgoingMessage => ({
  message_id,
  body: 'Hola',
  mine: true,
  created_at: '2024-03-01T15:00:00Z',
  ...more,
});

test('an empty page ends the paging, even if it claims that there are older messages', () => {
  expect(olderThan({ earlier: true, items: [] })).toBeUndefined();
});

test('the oldest day has a heading, and the opening shows, only once the history is complete', () => {
  const messages = [message('a'), message('b', { created_at: '2024-03-03T15:00:00Z', about_thread_id: 't' })];
  const kinds = (complete: boolean) => logRows(messages, complete, true).map(({ kind }) => kind);
  expect(kinds(false)).toEqual(['message', 'day', 'notice', 'end']);
  expect(kinds(true)).toEqual(['opening', 'day', 'message', 'day', 'notice', 'end']);
});

test.each([
  ['favorite_on_sale', 'olla', { to: 'product', slug: 'olla' }],
  ['favorite_on_sale', null, null],
  ['wheel_ready', null, { to: 'wheel', slug: null }],
  ['something_new', 'olla', null],
])('the promotion "%s" about the product %s leads to %j', (promo, product_slug, expected) => {
  expect(promoOf(message('a', { promo: promo as never, product_slug }))).toEqual(expected);
});

test('a message shows once, even if the history has it before its own request is answered', () => {
  const at = (second: number) => `2024-03-01T15:00:0${second}Z`;
  const before = message('a', { created_at: at(1) });
  const sent = message('b', { created_at: at(2) });
  const sameWords = message('waiting 1', { created_at: at(9), waiting: true });
  const idsOf = (messages: ThreadMessage[], after: string) =>
    withOutgoing(messages, [sent, sameWords], after).map(({ message_id }) => message_id);

  expect(idsOf([before], at(2))).toEqual(['a', 'b', 'waiting 1']);
  expect(idsOf([before, sent], at(2))).toEqual(['a', 'b', 'waiting 1']);
  expect(idsOf([before, sent, message('c', { created_at: at(3) })], at(2))).toEqual(['a', 'b', 'c']);
});
