import type { CounterSale } from '@/api/types/counterSale';
import { ApiError } from '@/core/server/transport';
import { createStore } from '@/core/storage/createStore';
import { sendSale } from '@/features/counter/model/sendSale';

test('an edited ticket isn’t recorded again if a slow server records its first version meanwhile', async () => {
  const slow = { id: 'sale', body: { cash: '20.00' } };
  const unanswered = createStore<typeof slow | null>(slow);
  let recorded: CounterSale | null = null;
  const send = async () => {
    recorded = { number: 7 } as CounterSale;
    throw new ApiError(409, { detail: [{ loc: ['body', 'counter_sale_id'], type: 'id_taken' }] });
  };
  const edited = { id: 'sale', body: { cash: '10.00' } };
  expect(await sendSale(unanswered, edited, send, async () => recorded)).toEqual({ ...slow, sale: recorded });
  expect(unanswered.get()).toBeNull();
});
