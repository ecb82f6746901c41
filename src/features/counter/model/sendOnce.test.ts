import type { CounterSale } from '@/api/types/counterSale';
import { ApiError } from '@/core/server/transport';
import { createStore } from '@/core/storage/createStore';
import { sendOnce } from '@/features/counter/model/sendOnce';

test('a sale that a slow backend records while the changed ticket is sent is found, and not rung up again', async () => {
  const slow = { id: 'sale', body: { cash: '20.00' } };
  const doubted = createStore<typeof slow | null>(slow);
  let recorded: CounterSale | null = null;
  const send = async () => {
    recorded = { number: 7 } as CounterSale;
    throw new ApiError(409, { detail: [{ loc: ['body', 'counter_sale_id'], type: 'id_taken' }] });
  };
  const changed = { id: 'sale', body: { cash: '10.00' } };
  expect(await sendOnce(doubted, changed, send, async () => recorded)).toEqual({ ...slow, sale: recorded });
  expect(doubted.get()).toBeNull();
});
