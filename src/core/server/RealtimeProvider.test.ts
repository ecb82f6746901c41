import { act, waitFor } from '@testing-library/react-native';

import { useReadConfig } from '@/api/config/config';

import { people } from '../../../backend/people';
import { renderModel } from '../../../test/renderModel';

const INTERVAL = 2000;

afterEach(() => {
  jest.useRealTimers();
});

test('signals during a request lead to one more, and frequent signals to one every two seconds', async () => {
  jest.useFakeTimers();
  let answer = () => {};
  const app = await renderModel(() => useReadConfig(), {
    as: 'customer',
    prepare: (db) =>
      db.switches.set('readConfig', { wait: new Promise<void>((resolve) => (answer = resolve)), times: 1 }),
  });
  const changes = (single_store: boolean) => {
    Object.assign(app.db.shop, { single_store });
    return act(async () => app.db.signal(people.customer.id, { entity: 'areas', id: '' }));
  };
  const reads = () => app.requests().filter((one) => one === 'GET /api/config').length;
  const passes = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  await waitFor(() => expect([...app.db.sockets.values()]).toEqual([expect.anything()]));

  await changes(true);
  expect(reads()).toBe(1);
  answer();
  await passes(INTERVAL);
  expect([reads(), app.model.data?.single_store]).toEqual([2, true]);

  await passes(INTERVAL);
  for (const single of [false, true, false]) await changes(single);
  await passes(0);
  expect(reads()).toBe(3);
  await passes(2 * INTERVAL);
  expect([reads(), app.model.data?.single_store]).toEqual([4, false]);
});
