import { API_BASE_URL } from '@/core/config';
import { parseJson } from '@/core/server/parseJson';
import { renewSession } from '@/core/session/renewal';
import { sessionNumber } from '@/core/session/sessionNumber';

export type UnreachedRequest = { method: string; url: string; reason: string };

type ApiSettings = {
  baseUrl: string;
  getToken: () => Promise<string | null>;
  /** Told of every request that got no answer. */
  onUnreached: (request: UnreachedRequest) => void;
};

export type ApiRequest = {
  url: string;
  method: string;
  params?: object;
  data?: unknown;
  headers?: Record<string, string>;
  signal?: AbortSignal;
  responseType?: 'blob';
};

/** Any answer that isn't a success; without `body` when that was empty or not JSON. */
export class ApiError extends Error {
  constructor(
    readonly status: number,
    readonly body?: unknown,
  ) {
    super(`API ${status}`);
  }
}

/** An account's request that ended after it had signed out; `done` tells whether the server has carried it out. */
export class AccountLeft extends Error {
  constructor(readonly done = false) {
    super('The account that asked is no longer signed in');
  }
}

/** They bring a token and are sent without one: the end of a former session must not cancel them. */
const TOKEN_GIVERS = ['/api/auth/google', '/api/auth/facebook', '/api/auth/login', '/api/auth/refresh'];

const ANSWER_WITHIN = 30_000;
const UPLOAD_WITHIN = 300_000;

const withoutSlash = (address: string) => address.replace(/\/$/, '');
let settings: ApiSettings = {
  baseUrl: withoutSlash(API_BASE_URL),
  getToken: async () => null,
  onUnreached: () => {},
};
/** Only the latest write to each address: after "on" and "off", another "on" has to be sent. */
const writesInFlight = new Map<string, { body?: string; answer: Promise<unknown> }>();

/** Changes only what is given. */
export function configureApi({ baseUrl, ...others }: Partial<ApiSettings>) {
  settings = { ...settings, ...others, ...(baseUrl && { baseUrl: withoutSlash(baseUrl) }) };
}

/**
 * Sends what a binding asks for, whose path parameters come encoded. An account's identical writes in flight are sent
 * once; an empty answer is null, since the cache takes an undefined one for a mistake.
 */
export async function apiFetch<T>(request: ApiRequest): Promise<T> {
  const { url, method, params, data } = request;
  const address = checkedPath(url) + queryOf(params);
  if (method === 'GET' || data instanceof FormData) return send<T>(request, address);

  const key = `${sessionNumber()} ${method} ${address}`;
  const body = JSON.stringify(data);
  const running = writesInFlight.get(key);
  if (running && running.body === body) return running.answer as Promise<T>;
  const answer = send<T>(request, address).finally(() => {
    if (writesInFlight.get(key)?.answer === answer) writesInFlight.delete(key);
  });
  writesInFlight.set(key, { body, answer });
  return answer;
}

/** Where a protected picture or file is, and what to send along. `path` is plain, as in a cache key; a query string comes encoded. */
export async function apiImage(path: string) {
  const [plain = '', ...query] = path.split('?');
  const encoded = plain.split('/').map(encodeURIComponent).join('/');
  return {
    uri: settings.baseUrl + [checkedPath(encoded), ...query].join('?'),
    headers: bearer(await heldToken()),
  };
}

/** None where the device can't read it: such a phone is served like a guest's. */
const heldToken = () => settings.getToken().catch(() => null);

const bearer = (token: string | null): Record<string, string> => (token ? { Authorization: `Bearer ${token}` } : {});

/** Keeps the token to paths of the API, which "." and ".." could lead out of, as encoding doesn't change them. */
function checkedPath(path: string) {
  if (!path.startsWith('/api/') || /\/(\.|%2e){1,2}(\/|$)/i.test(path)) throw new Error(`Not an API path: ${path}`);
  return path;
}

function queryOf(params: object = {}) {
  const pairs = Object.entries(params)
    .flatMap(([name, value]) => [value].flat().map((one) => [name, one]))
    .filter(([, value]) => value !== null && value !== undefined)
    .map(([name, value]) => [name, String(value)]);
  return pairs.length ? `?${new URLSearchParams(pairs)}` : '';
}

async function send<T>(request: ApiRequest, address: string, repeated = false): Promise<T> {
  const begun = sessionNumber();
  const needsNone = TOKEN_GIVERS.includes(request.url) || request.headers?.Authorization;
  const token = needsNone ? null : await heldToken();
  const staysValid = () => !token || begun === sessionNumber();

  if (!staysValid()) throw new AccountLeft();
  const { status, ok, text } = await exchange(request, address, token);
  if (!staysValid()) throw new AccountLeft(ok);

  if (status === 401 && !needsNone && !repeated) {
    // A refused request has changed nothing: it is sent once more, with the token held by now or with a new one.
    const held = await heldToken();
    const next = held && held === token ? await renewSession() : held;
    if (next && next !== token && begun === sessionNumber()) return send(request, address, true);
  }
  if (!ok) throw new ApiError(status, parseJson(text));
  return JSON.parse(status === 204 ? 'null' : text);
}

async function exchange({ url, method, data, headers, signal }: ApiRequest, address: string, token: string | null) {
  const form = data instanceof FormData;
  const { 'Content-Type': type = 'application/json', ...others } = headers ?? {};
  const init = {
    method,
    headers: {
      ...(data !== undefined && !form && { 'Content-Type': type }), // the client adds a form's, with its boundary
      ...bearer(token),
      ...others,
    },
    body: form ? data : JSON.stringify(data),
  };
  try {
    return await within(form ? UPLOAD_WITHIN : ANSWER_WITHIN, signal, async (ending) => {
      const response = await fetch(settings.baseUrl + address, { ...init, signal: ending });
      return { status: response.status, ok: response.ok, text: await response.text() };
    });
  } catch (failure) {
    if (!signal?.aborted) settings.onUnreached({ method, url, reason: String(failure) });
    throw failure;
  }
}

/** Fails at the limit, even if the work ignores its signal. */
function within<T>(limit: number, outer: AbortSignal | undefined, work: (ending: AbortSignal) => Promise<T>) {
  const controller = new AbortController();
  const abort = () => controller.abort();
  if (outer?.aborted) abort();
  outer?.addEventListener('abort', abort);

  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(Object.assign(new Error(`no answer within ${limit / 1000} s`), { name: 'TimeoutError' }));
      abort();
    }, limit);
  });
  return Promise.race([work(controller.signal), late]).finally(() => {
    clearTimeout(timer);
    outer?.removeEventListener('abort', abort);
  });
}
