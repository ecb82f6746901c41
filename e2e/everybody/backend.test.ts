import { expect, test } from '../app';

test('a request that cannot be read leaves the backend running', async ({ backend, request }) => {
  const address = `http://127.0.0.1:${backend.port}/api/health`;
  await expect(request.fetch(address, { method: 'TRACE' })).rejects.toThrow();
  expect(await (await request.get(address)).json()).toMatchObject({ status: 'ok' });
});
