import { getProduct } from '@/api/catalogue/catalogue';
import { readConfig } from '@/api/config/config';
import { reportUnreached } from '@/api/unreached';
import { configureApi } from '@/core/server/transport';

import { startBackend } from '../../test/startBackend';

test('a request that never arrives is reported once a minute, cut to what the server takes', async () => {
  const { db } = startBackend();
  configureApi({ getToken: async () => null, onUnreached: reportUnreached('android') });
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  for (const name of ['readConfig', 'getProduct'] as const) db.switches.set(name, { lose: 'request' });

  for (const moment of [0, 59_999, 60_000]) {
    now.mockReturnValue(moment);
    await expect(readConfig()).rejects.toThrow('Network request failed');
    await new Promise(setImmediate); // the report is on its way by itself
  }
  await expect(getProduct('x'.repeat(300))).rejects.toThrow('Network request failed');
  await new Promise(setImmediate);

  const report = { method: 'GET', reason: 'TypeError: Network request failed', platform: 'android' };
  const path = `/api/products/${'x'.repeat(300)}`.slice(0, 200);
  expect(db.clientFailures).toEqual([
    { ...report, path: '/api/config' },
    { ...report, path: '/api/config' },
    { ...report, path },
  ]);
  jest.restoreAllMocks();
});
