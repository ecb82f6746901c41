import { ApiError, apiFetch, apiImage, configureApi, type ApiRequest } from '@/core/server/transport';
import { nextSession } from '@/core/session/sessionNumber';

const onUnreached = jest.fn();
let token: string | null;

/** Answers every request in the same way, and keeps what was sent. */
function answerWith(answer: (signal?: AbortSignal | null) => Promise<Response> | Response) {
  const sent: Record<string, unknown>[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, { method, headers, body, signal } = {}) => {
    sent.push({ url, method, headers, body });
    return answer(signal);
  });
  return sent;
}
const told = ({ status, body }: ApiError) => ({ status, body });
const post = (more: Partial<ApiRequest> = {}) =>
  apiFetch({ url: '/api/orders', method: 'POST', data: { a: 1 }, ...more });

beforeEach(() => {
  token = 'secret';
  onUnreached.mockClear();
  configureApi({ baseUrl: 'https://shop.test/', getToken: async () => token, onUnreached });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a request carries its query, its body and the token', async () => {
  const sent = answerWith(() => Response.json({}));
  const Authorization = 'Bearer secret';
  const form = new FormData();
  const params = { page: 2, search: 'mesa roja', status: null, colors: ['red', 'blue'] };

  await apiFetch({ url: '/api/products', method: 'GET', params });
  await apiFetch({ url: '/api/products', method: 'GET', params: { status: undefined } });
  await post({ headers: { 'Content-Type': 'application/json' } });
  await post({ data: form, headers: { 'Content-Type': 'multipart/form-data' } });
  token = null;
  await apiFetch({ url: '/api/orders', method: 'DELETE' });

  expect(sent).toEqual([
    {
      url: 'https://shop.test/api/products?page=2&search=mesa+roja&colors=red&colors=blue',
      method: 'GET',
      headers: { Authorization },
    },
    { url: 'https://shop.test/api/products', method: 'GET', headers: { Authorization } },
    {
      url: 'https://shop.test/api/orders',
      method: 'POST',
      headers: { Authorization, 'Content-Type': 'application/json' },
      body: '{"a":1}',
    },
    { url: 'https://shop.test/api/orders', method: 'POST', headers: { Authorization }, body: form },
    { url: 'https://shop.test/api/orders', method: 'DELETE', headers: {} },
  ]);
});

test.each([
  ['a record', () => Response.json({ id: 1 }), { id: 1 }],
  ['nothing', () => new Response(null, { status: 204 }), null],
  ['no JSON', () => new Response(''), 'SyntaxError'],
  ['a refusal', () => Response.json({ detail: 'No' }, { status: 422 }), { status: 422, body: { detail: 'No' } }],
  ['a broken server', () => new Response('<html>', { status: 500 }), { status: 500 }],
])('answered with %s', async (_, answer, outcome) => {
  answerWith(answer);
  const result = await post().catch((failure) => (failure instanceof ApiError ? told(failure) : failure.name));
  expect(result).toEqual(outcome);
  expect(onUnreached).not.toHaveBeenCalled();
});

test('identical writes in flight are sent once, but not uploads, reads or those of two accounts', async () => {
  const sent = answerWith(() => Response.json({}));
  await Promise.all([post(), post({ headers: { extra: '1' } }), post({ data: { a: 2 } }), post()]);
  expect(sent).toHaveLength(3); // the last one takes back the wish before it
  await Promise.all([post(), post({ data: new FormData() }), post({ data: new FormData() })]);
  expect(sent).toHaveLength(6);
  await Promise.all([post({ method: 'GET', data: undefined }), post({ method: 'GET', data: undefined })]);
  expect(sent).toHaveLength(8);

  const former = post();
  nextSession();
  await Promise.all([expect(former).rejects.toThrow('no longer signed in'), post()]);
  expect(sent).toHaveLength(9); // the former account's was held back, and the next one's is its own
});

test('a request that times out fails and is reported; a cancelled one isn’t reported', async () => {
  jest.useFakeTimers();
  answerWith(() => new Promise(() => {}));
  const stalled = post().catch(String);
  await jest.advanceTimersByTimeAsync(15_000);
  expect(await stalled).toBe('TimeoutError: no answer within 15 s');
  expect(onUnreached.mock.calls).toEqual([
    [{ method: 'POST', url: '/api/orders', reason: 'TimeoutError: no answer within 15 s' }],
  ]);

  const caller = new AbortController();
  answerWith((signal) => new Promise((_, reject) => signal?.addEventListener('abort', () => reject(new Error('off')))));
  const calledOff = post({ signal: caller.signal }).catch(String);
  await jest.advanceTimersByTimeAsync(0);
  caller.abort();
  expect(await calledOff).toBe('Error: off');
  expect(onUnreached).toHaveBeenCalledTimes(1);
});

test('the token is only sent to API paths, whatever a path parameter holds', async () => {
  const sent = answerWith(() => Response.json({}));
  const uri = 'https://shop.test/api/orders/a%20b%3F/pdf?copy=1';
  const headers = { Authorization: 'Bearer secret' };
  expect(await apiImage('/api/orders/a b/pdf?copy=1')).toEqual({ uri: uri.replace('%3F', ''), headers });
  for (const path of [
    '/api/orders/../../admin',
    '/api/orders/.',
    '//elsewhere.test/api/',
    'https://elsewhere.test/api/x',
    '/apiary',
  ]) {
    await expect(apiImage(path)).rejects.toThrow('Not an API path');
    await expect(post({ url: path })).rejects.toThrow('Not an API path');
  }
  expect(sent).toEqual([]);
});
