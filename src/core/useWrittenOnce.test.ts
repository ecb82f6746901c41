import { renderHook } from '@testing-library/react-native';

import { endDoubt } from '@/core/failure';
import { nextSession } from '@/core/session/sessionNumber';
import { useWrittenOnce } from '@/core/useWrittenOnce';

type Loss = 'request' | 'answer' | 'look' | 'change';
/** What becomes of a failure before the next try. */
type Aftermath = 'on view' | 'gone' | 'gone, page old' | 'account left';

/** A backend that holds one amount, refuses a second one, and can be told to lose requests and answers. */
function startTill(after: Aftermath = 'on view') {
  const { result } = renderHook(() => useWrittenOnce(() => after !== 'gone'));
  const till = { holds: null as number | null, sends: 0, loses: [] as Loss[] };
  const lost = (what: Loss) => till.loses[0] === what && !!till.loses.shift();
  const write = (amount: number, otherwise?: () => Promise<number>) =>
    result.current({
      what: 'amount',
      sent: { amount },
      send: async () => {
        till.sends++;
        if (lost('request')) throw new Error('No answer');
        if (till.holds !== null) throw Object.assign(new Error('Taken'), { status: 409 });
        till.holds = amount;
        if (lost('answer')) throw new Error('No answer');
        return amount;
      },
      arrived: async () => {
        if (lost('look')) throw new Error('No answer');
        return till.holds;
      },
      otherwise,
    });
  const change = (amount: number) =>
    write(amount, async () => {
      till.holds = amount;
      if (lost('change')) throw new Error('No answer');
      return amount;
    });
  const tell = (failure: unknown) => {
    if (after !== 'on view') endDoubt(failure);
    if (after === 'account left') nextSession();
    return failure;
  };
  return { till, write, change, tell };
}

const unanswered = expect.objectContaining({ message: 'No answer' });
const taken = expect.objectContaining({ message: 'Taken' });
const otherwise = expect.objectContaining({ message: 'An earlier try was recorded', status: 409 });

test.each<[string, Loss[], tries: number[], ends: unknown[], sends: number, after: Aftermath]>([
  ['a lost answer is found at once', ['answer'], [3], [3], 1, 'on view'],
  ['and by the next try, if it could not be asked for', ['answer', 'look'], [3, 3], [unanswered, 3], 1, 'on view'],
  [
    'a next try that says something else is no success',
    ['answer', 'look'],
    [3, 1],
    [unanswered, otherwise],
    1,
    'on view',
  ],
  ['a request that never arrived is sent again, as it is by then', ['request'], [3, 1], [unanswered, 1], 2, 'on view'],
  [
    'nothing is sent while it is not known',
    ['answer', 'look', 'look'],
    [3, 3, 3],
    [unanswered, unanswered, 3],
    1,
    'on view',
  ],
  ['once its failure is gone, it is a new wish', ['answer', 'look'], [3, 3], [unanswered, taken], 2, 'gone'],
  ['but on a page that may not show it', ['answer', 'look'], [3, 3], [unanswered, 3], 1, 'gone, page old'],
  ['where other words are one', ['answer', 'look'], [3, 1], [unanswered, taken], 2, 'gone, page old'],
  ['another account has no second try', ['answer', 'look'], [3, 3], [unanswered, taken], 2, 'account left'],
])('%s', async (_, loses, tries, ends, sends, after) => {
  const { till, write, tell } = startTill(after);
  till.loses = [...loses];
  const met = [];
  for (const amount of tries) met.push(await write(amount).catch(tell));
  expect(met).toEqual(ends);
  expect(till.sends).toBe(sends);
});

test('what was made with other words gets those of the last try, also after one without an answer', async () => {
  const { till, change, tell } = startTill();
  till.loses = ['answer', 'look', 'change'];
  for (const amount of [3, 1, 3]) await change(amount).catch(tell);
  expect([till.holds, till.sends]).toEqual([3, 1]);
});

test('such a change is made again over a page that may not show it, and nothing is written twice', async () => {
  const { till, change, tell } = startTill('gone, page old');
  till.loses = ['answer', 'look', 'change'];
  await change(3).catch(() => {}); // stays on view
  for (const _ of [1, 2]) await change(1).catch(tell);
  expect([till.holds, till.sends]).toEqual([1, 1]);
});

test('what may be repeated is not written to the account that came after', async () => {
  const { result } = renderHook(useWrittenOnce);
  const send = jest.fn(async () => {
    nextSession();
    throw new Error('No answer');
  });
  await expect(result.current({ what: 'phone', send, arrived: 'again' })).rejects.toThrow('No answer');
  expect(send).toHaveBeenCalledTimes(1);
});
