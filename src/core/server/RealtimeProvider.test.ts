import { act, waitFor } from '@testing-library/react-native';

import { useReadConfig } from '@/api/config/config';

import { people } from '../../../backend/people';
import { renderModel } from '../../../test/renderModel';

const GATHERED_FOR = 5000;

afterEach(() => {
  jest.useRealTimers();
});

test('what changes while it is being read is read once more; what goes on changing, every few seconds', async () => {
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
  await waitFor(() => expect(app.model.data?.single_store).toBe(true));
  expect(reads()).toBe(2);

  await passes(GATHERED_FOR);
  for (const single of [false, true, false]) await changes(single);
  await passes(0);
  expect(reads()).toBe(3);
  await passes(GATHERED_FOR);
  expect([reads(), app.model.data?.single_store]).toEqual([4, false]);
  await passes(2 * GATHERED_FOR);
  expect(reads()).toBe(4);
});
