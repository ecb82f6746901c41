import { renderHook } from '@testing-library/react-native';

import { nextSession } from '@/core/session/sessionNumber';
import { useWrittenOnce } from '@/core/useWrittenOnce';

/** A backend that holds one amount, refuses a second one, and can be told to lose requests and answers. */
function startTill() {
  const { result } = renderHook(useWrittenOnce);
  const till = { holds: null as number | null, sends: 0, loses: [] as ('request' | 'answer' | 'look')[] };
  const lost = (what: (typeof till.loses)[number]) => till.loses[0] === what && !!till.loses.shift();
  const write = (amount: number) =>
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
    });
  return { till, write };
}

const unanswered = expect.objectContaining({ message: 'No answer' });
const otherwise = expect.objectContaining({ status: 409, found: 3 });

test.each([
  ['a lost answer is found at once', ['answer'], [3], [3], 1],
  ['and by the next try, if it could not be asked for', ['answer', 'look'], [3, 3], [unanswered, 3], 1],
  ['a next try that says something else is no success', ['answer', 'look'], [3, 1], [unanswered, otherwise], 1],
  ['a request that never arrived is sent again, as it is by then', ['request'], [3, 1], [unanswered, 1], 2],
  ['nothing is sent while it is not known', ['answer', 'look', 'look'], [3, 3, 3], [unanswered, unanswered, 3], 1],
] as const)('%s', async (_, loses, tries, ends, sends) => {
  const { till, write } = startTill();
  till.loses = [...loses];
  const met = [];
  for (const amount of tries) met.push(await write(amount).catch((failure: unknown) => failure));
  expect(met).toEqual(ends);
  expect(till.sends).toBe(sends);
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
