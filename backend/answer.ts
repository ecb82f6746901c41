import { validationErrors, FORM, matcher, operationFor } from './contract';
import type { Db } from './db';
import { Refusal, type Handlers, type Room } from './handler';
import { rooms } from './rooms';
import { sessionOf } from './sessions';
import { ConnectionLost, type Fault, takeFault, delay } from './switches';

const all: Room[] = Object.values(rooms);
const handlers: Handlers = Object.assign({}, ...all.map((room) => room.handlers));
const pages = all
  .flatMap((room) => room.pages ?? [])
  .map((page) => ({ match: matcher(page.pattern), answer: page.answer }));

/** Answers requests as the real backend would, with `db` as its only state. */
export const backend =
  (db: Db) =>
  async (request: Request): Promise<Response> => {
    try {
      return await respond(request, db);
    } catch (failure) {
      if (failure instanceof ConnectionLost) throw failure;
      if (failure instanceof Refusal) return Response.json({ detail: failure.detail }, { status: failure.status });
      console.error(failure);
      return Response.json({ detail: String(failure) }, { status: 500 });
    }
  };

async function respond(request: Request, db: Db) {
  const { pathname } = new URL(request.url);
  for (const { match, answer } of pages) {
    const names = match(pathname);
    if (names) return answer(request, db, names);
  }
  const operation = operationFor(request.method, pathname);
  if (!operation) throw new Refusal(404, 'Not Found');

  const { wait, lose, refuse } = takeFault(db, operation.name);
  const work = lose === 'request' ? undefined : refuse ? refusedResponse(refuse) : handle(operation, request, db);
  const outcome = await Promise.allSettled([work]);
  await delay(wait);
  if (lose) throw new ConnectionLost();
  if (outcome[0].status === 'rejected') throw outcome[0].reason;
  return outcome[0].value!;
}

const refusedResponse = ({ status, ...body }: NonNullable<Fault['refuse']>) => Response.json(body, { status });

async function handle(operation: NonNullable<ReturnType<typeof operationFor>>, request: Request, db: Db) {
  const { name, open, path, checks } = operation;
  const caller = sessionOf(db, request.headers.get('authorization')?.replace('Bearer ', ''));
  if (!caller && !open) throw new Refusal(401, 'Not authenticated');
  const handler = handlers[name] as ((call: unknown) => unknown) | undefined;
  if (!handler) throw new Refusal(501, `${name} is not written yet`);

  const query = objectFrom(new URL(request.url).searchParams);
  const body = operation.body && (await bodyOf(request, FORM in operation.body.content));
  const wrong = [
    ...validationErrors('path', checks.path, path),
    ...validationErrors('query', checks.query, query),
    ...(body === undefined && !operation.body?.required ? [] : validationErrors('body', checks.body, body)),
  ];
  if (wrong.length) throw new Refusal(422, wrong);

  const { user, session } = caller ?? { user: null, session: null };
  const result = await handler({ path, query, body, user, session, db, headers: request.headers });
  if (result instanceof Blob) return fileAnswer(result, operation.type);
  const departures = validationErrors('answer', checks.answer, result);
  if (departures.length) throw new Error(`${name} departs from the contract: ${JSON.stringify(departures)}`);
  // A result that may be null is answered with an empty 204.
  if (result === undefined || result === null)
    return new Response(null, { status: checks.answer ? 204 : operation.status });
  return Response.json(result, { status: operation.status });
}

function fileAnswer(file: Blob, type = 'application/octet-stream') {
  const name = 'name' in file && encodeURIComponent(String(file.name));
  return new Response(file, {
    headers: {
      'content-type': file.type || type,
      ...(name && { 'content-disposition': `attachment; filename*=UTF-8''${name}` }),
    },
  });
}

/** The parsed body, or undefined if it can't be parsed. */
const bodyOf = (request: Request, asForm: boolean): Promise<unknown> =>
  (asForm ? formOf(request).then(objectFrom) : request.json()).catch(() => undefined);

/** React Native's type of `FormData` has no methods to read it. */
const formOf = (request: Request) => request.formData() as Promise<unknown> as Promise<URLSearchParams>;

/** A repeated name becomes a list. */
function objectFrom(pairs: URLSearchParams) {
  const valueOf = (all: unknown[]) => (all.length > 1 ? all : all[0]);
  return Object.fromEntries([...new Set(pairs.keys())].map((key) => [key, valueOf(pairs.getAll(key))]));
}
