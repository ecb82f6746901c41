import { sendOrFind } from '@/core/server/sendOrFind';
import { nextSession } from '@/core/session/sessionNumber';

const lost = new Error('No answer');
const refused = Object.assign(new Error('Taken'), { status: 409 });

test.each<[string, send: Error | string, find: Error | string | null, ends: unknown, looks: number]>([
  ['an answer: succeeds without looking', 'made', 'found', 'made', 0],
  ['a refusal: fails without looking', refused, 'found', refused, 0],
  ['no answer, but the result is there: succeeds', lost, 'found', 'found', 1],
  ['no answer and no result: fails', lost, null, lost, 1],
  ['no answer, and none to the look either: fails', lost, new Error('No answer either'), lost, 1],
])('%s', async (_, send, find, ends, looks) => {
  const answer = async <Given>(given: Given) => {
    if (given instanceof Error) throw given;
    return given;
  };
  const look = jest.fn(() => answer(find));
  await expect(sendOrFind(() => answer(send), look).catch((failure: unknown) => failure)).resolves.toBe(ends);
  expect(look).toHaveBeenCalledTimes(looks);
});

test('after another account has signed in, the former one’s lost answer isn’t looked for', async () => {
  const find = jest.fn(async () => 'found');
  const send = async () => {
    nextSession();
    throw lost;
  };
  await expect(sendOrFind(send, find)).rejects.toBe(lost);
  expect(find).not.toHaveBeenCalled();
});
