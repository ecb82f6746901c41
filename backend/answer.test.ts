import { startBackend } from '../test/startBackend';
import { people } from './people';
import { ACCESS_LASTS, endSession } from './sessions';

const FAILURE = { method: 'GET', path: '/api/cart', reason: 'TypeError: no network', platform: 'android' };

async function ask(method: string, path: string, { token = '', body }: { token?: string | null; body?: object } = {}) {
  const response = await fetch(`http://localhost:8000/api${path}`, {
    method,
    headers: { Authorization: `Bearer ${token}`, 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
  return { status: response.status, ...(await response.json()) };
}
const report = (body: object = FAILURE) => ask('POST', '/client-failures', { body });

test('an access token is accepted until it expires', async () => {
  const { db, accessToken: token } = startBackend({ as: 'customer' });
  const status = async () => (await ask('GET', '/auth/me', { token })).status;
  expect(await status()).not.toBe(401);
  db.clock.advance(ACCESS_LASTS);
  expect(await status()).toBe(401);
  expect(await ask('GET', '/health', { token })).toMatchObject({ status: 'ok' });
});

test('a request that breaks the contract gets a 422 that names the fields', async () => {
  startBackend();
  expect(await report({ ...FAILURE, path: '/cart', reason: undefined })).toMatchObject({
    status: 422,
    detail: [
      { loc: ['body', 'reason'], type: 'required' },
      { loc: ['body', 'path'], type: 'pattern' },
    ],
  });
  expect(await ask('GET', '/nowhere')).toMatchObject({ status: 404 });
});

const FILE = new File(['…'], 'a.png', { type: 'image/png' });

function form(...parts: (string | File)[]) {
  const body = new FormData();
  for (const part of parts) body.append('file', part);
  return body;
}

test.each([
  ['a form without a boundary', '/auth/avatar', { type: 'multipart/form-data', body: '…' }, []],
  ['a text in place of a file', '/auth/avatar', { body: form('…') }, ['file']],
  ['two files', '/auth/avatar', { body: form(FILE, FILE) }, ['file']],
  ['a record in place of a form', '/auth/avatar', { type: 'application/json', body: '{"file":{}}' }, []],
  ['a leap second', '/orders?since=2016-12-31T23:59:60Z', {}, ['since']],
])('%s is refused', async (_, path, { body, type }: { body?: BodyInit; type?: string }, loc) => {
  const { accessToken } = startBackend({ as: 'customer' });
  const response = await fetch(`http://localhost:8000/api${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { Authorization: `Bearer ${accessToken}`, ...(type && { 'Content-Type': type }) },
    body,
  });
  expect(response.status).toBe(422);
  expect((await response.json()).detail[0].loc.slice(1)).toEqual(loc);
});

test('a switch loses the answer after the work is done, for a set number of calls', async () => {
  const { db } = startBackend();
  db.switches.set('reportClientFailure', { lose: 'answer', times: 1 });
  await expect(report()).rejects.toThrow(TypeError);
  expect(await report()).toMatchObject({ status: 201 });
  expect(db.clientFailures).toHaveLength(2);

  db.switches.set('*', { refuse: { status: 503, detail: 'Closed' } });
  expect(await report()).toMatchObject({ status: 503, detail: 'Closed' });
  expect(db.clientFailures).toHaveLength(2);
});

test('signals reach only the selected users, while they are signed in', async () => {
  const { db, accessToken } = startBackend({ as: 'customer' });
  const live = async (token: string | null) => {
    const heard: unknown[] = [];
    const socket = new WebSocket('ws://localhost:8000/api/ws');
    socket.onopen = () => socket.send(JSON.stringify({ type: 'auth', token }));
    socket.onmessage = ({ data }) => heard.push(JSON.parse(data));
    socket.onclose = ({ code }) => heard.push(code);
    await settled();
    return heard;
  };
  const settled = () => new Promise((resolve) => setTimeout(resolve));

  const own = await live(accessToken);
  db.signal(people.customer.id, { entity: 'cart', id: '' });
  db.signal((user) => user.role === 'admin', { entity: 'admin_day', id: '' });
  endSession(db, [...db.sessions.values()].at(-1)!);
  db.signal(people.customer.id, { entity: 'cart', id: '' });
  await settled();
  expect(own).toEqual([{ type: 'ready' }, { entity: 'cart', id: '' }, 4401]);

  db.clock.advance(ACCESS_LASTS);
  expect(await live(accessToken)).toEqual([4401]);
});
