import { sendOrFind } from '@/core/server/sendOrFind';
import { nextSession } from '@/core/session/sessionNumber';

const lost = new Error('No answer');
const refused = Object.assign(new Error('Taken'), { status: 409 });

test.each<[string, send: Error | string, find: Error | string | null, ends: unknown, looks: number]>([
  ['an answer needs no look', 'made', 'found', 'made', 0],
  ['nor does a refusal', refused, 'found', refused, 0],
  ['what got no answer is found', lost, 'found', 'found', 1],
  ['or has failed', lost, null, lost, 1],
  ['also if nobody can tell', lost, new Error('No answer either'), lost, 1],
])('%s', async (_, send, find, ends, looks) => {
  const answer = async <Given>(given: Given) => {
    if (given instanceof Error) throw given;
    return given;
  };
  const look = jest.fn(() => answer(find));
  await expect(sendOrFind(() => answer(send), look).catch((failure: unknown) => failure)).resolves.toBe(ends);
  expect(look).toHaveBeenCalledTimes(looks);
});

test('the account that came after is not shown what the one before has written', async () => {
  const find = jest.fn(async () => 'found');
  const send = async () => {
    nextSession();
    throw lost;
  };
  await expect(sendOrFind(send, find)).rejects.toBe(lost);
  expect(find).not.toHaveBeenCalled();
});
