import { act, waitFor } from '@testing-library/react-native';

import { useReadConfig } from '@/api/config/config';

import { people } from '../../backend/people';
import { renderModel } from '../../test/renderModel';

test('what changes while it is being read is read once more, and no read is called off', async () => {
  let answer = () => {};
  const holdBack = () => ({ wait: new Promise<void>((resolve) => (answer = resolve)), times: 1 });
  const app = await renderModel(() => useReadConfig(), {
    as: 'customer',
    prepare: (db) => db.switches.set('readConfig', holdBack()),
  });
  const changes = (single_store: boolean) => {
    Object.assign(app.db.shop, { single_store });
    return act(async () => app.db.signal(people.customer.id, { entity: 'areas', id: '' }));
  };
  const reads = () => app.requests().filter((one) => one === 'GET /api/config').length;
  await waitFor(() => expect([...app.db.sockets.values()]).toEqual([expect.anything()]));

  await changes(true); // with nothing read before
  answer();
  await waitFor(() => expect(app.model.data?.single_store).toBe(true));

  app.db.switches.set('readConfig', holdBack());
  for (const single of [false, true, false]) await changes(single);
  expect(reads()).toBe(3);
  answer();
  await waitFor(() => expect(app.model).toMatchObject({ isFetching: false, data: { single_store: false } }));
  expect(reads()).toBe(4);
});
