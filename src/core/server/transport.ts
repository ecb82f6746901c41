import { API_BASE_URL } from '@/core/config';
import { parseJson } from '@/core/server/parseJson';
import { renewSession } from '@/core/session/renewal';
import { sessionNumber } from '@/core/session/sessionNumber';

export type UnreachedRequest = { method: string; url: string; reason: string };

type ApiSettings = {
  baseUrl: string;
  getToken: () => Promise<string | null>;
  /** Called for every request that got no answer. */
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

/** An answer whose status isn't 2xx. `body` is undefined if it was empty or not JSON. */
export class ApiError extends Error {
  constructor(
    readonly status: number,
    readonly body?: unknown,
  ) {
    super(`API ${status}`);
  }
}

/** The account signed out before its request ended. `done` says whether the server carried it out. */
export class AccountLeft extends Error {
  constructor(readonly done = false) {
    super('The account that asked is no longer signed in');
  }
}

/** Sign-ins and renewals: sent without an access token, and their answers count even if the session has changed meanwhile. */
const TOKEN_GIVERS = ['/api/auth/google', '/api/auth/facebook', '/api/auth/login', '/api/auth/refresh'];

/** In milliseconds: until an answer begins, so that a silent line is told soon, and until a long one has arrived. */
const LIMITS = { begin: 15_000, end: 30_000 };
const UPLOAD_LIMITS = { begin: 300_000, end: 300_000 };

const withoutSlash = (address: string) => address.replace(/\/$/, '');
let settings: ApiSettings = {
  baseUrl: withoutSlash(API_BASE_URL),
  getToken: async () => null,
  onUnreached: () => {},
};
/** The latest write to each address. Only that one is compared: after "on" and "off", another "on" has to be sent. */
const writesInFlight = new Map<string, { body?: string; answer: Promise<unknown> }>();

/** Settings that are left out stay as they are. */
export function configureApi({ baseUrl, ...others }: Partial<ApiSettings>) {
  settings = { ...settings, ...others, ...(baseUrl && { baseUrl: withoutSlash(baseUrl) }) };
}

/**
 * Sends the request of a generated binding, which encodes the path parameters. A write identical to one still in flight
 * isn't sent again but shares its answer, uploads excepted. A 204 becomes null, as the cache doesn't accept undefined.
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

/** The address and headers of a protected picture or file. `path` comes unencoded, as in a cache key, but for its query. */
export async function apiImage(path: string) {
  const [plain = '', ...query] = path.split('?');
  const encoded = plain.split('/').map(encodeURIComponent).join('/');
  return {
    uri: settings.baseUrl + [checkedPath(encoded), ...query].join('?'),
    headers: bearer(await readToken()),
  };
}

/** If the device can't read its token, requests are sent as a guest's. */
const readToken = () => settings.getToken().catch(() => null);

const bearer = (token: string | null): Record<string, string> => (token ? { Authorization: `Bearer ${token}` } : {});

/** Makes sure that the token only goes to the API: "." and "..", which encoding leaves alone, could lead elsewhere. */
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
  const session = sessionNumber();
  const withoutToken = TOKEN_GIVERS.includes(request.url) || request.headers?.Authorization;
  const token = withoutToken ? null : await readToken();
  const sameSession = () => !token || session === sessionNumber();

  if (!sameSession()) throw new AccountLeft();
  const { status, ok, text } = await exchange(request, address, token);
  if (!sameSession()) throw new AccountLeft(ok);

  if (status === 401 && !withoutToken && !repeated) {
    // The access token has expired: repeat once, with the token that another request has renewed meanwhile or a new one.
    const current = await readToken();
    const next = current && current === token ? await renewSession() : current;
    if (next && next !== token && session === sessionNumber()) return send(request, address, true);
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
      ...(data !== undefined && !form && { 'Content-Type': type }), // `fetch` sets the type of a form, with its boundary
      ...bearer(token),
      ...others,
    },
    body: form ? data : JSON.stringify(data),
  };
  const limits = form ? UPLOAD_LIMITS : LIMITS;
  try {
    return await within(limits.end, signal, async (late) => {
      const response = await within(limits.begin, late, (ending) =>
        fetch(settings.baseUrl + address, { ...init, signal: ending }),
      );
      return { status: response.status, ok: response.ok, text: await response.text() };
    });
  } catch (failure) {
    if (!signal?.aborted) settings.onUnreached({ method, url, reason: String(failure) });
    throw failure;
  }
}

/**
 * Aborts `work` at the time limit, and fails then even if the abort has no effect. If `outer` is aborted, so is the work,
 * also once it has given its result: an answer's body is still being read then.
 */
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
  return Promise.race([work(controller.signal), late]).finally(() => clearTimeout(timer));
}
