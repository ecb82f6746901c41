import formats from 'ajv-formats';
import Ajv, { type Options, type ValidateFunction } from 'ajv/dist/2020';

import contract from '../contract/generated/3.1.0/openapi.json';
import type { Db } from './db';
import { Refusal, type Handlers } from './handler';
import { health } from './health';

const handlers: Handlers = { ...health };

/** Its references are made absolute, so that any piece can be checked by itself; the checker finds a union's member without a mapping. */
const { paths, components } = JSON.parse(
  JSON.stringify(contract)
    .replaceAll('"#/', '"contract#/')
    .replace(/,"mapping":{[^}]*}/g, ''),
);
const checker = (more: Options) =>
  formats(new Ajv({ allErrors: true, useDefaults: true, strict: false, discriminator: true, ...more })).addSchema(
    { components },
    'contract',
  );
const records = checker({});
const texts = checker({ coerceTypes: 'array' });

/** In alphabetical order `{` comes last, so a fixed word is preferred to a parameter. */
const routes = Object.keys(paths)
  .sort()
  .map((path) => ({ pattern: new RegExp(`^${path.replace(/{(\w+)}/g, '(?<$1>[^/]+)')}$`), methods: paths[path] }));

/** Answers as the real backend would; `db` is all it remembers. */
export const backend =
  (db: Db) =>
  async (request: Request): Promise<Response> => {
    try {
      const { pathname, searchParams } = new URL(request.url);
      const method = request.method.toLowerCase();
      const route = routes.find((one) => one.methods[method] && one.pattern.test(pathname));
      if (!route) throw new Refusal(404, 'Not Found');
      const operation = route.methods[method];
      const handler = handlers[operation.operationId as keyof Handlers] as ((call: unknown) => unknown) | undefined;
      if (!handler) throw new Refusal(501, `${operation.operationId} is not written yet`);

      const user = db.users.get(request.headers.get('authorization')?.replace('Bearer ', '') ?? '') ?? null;
      if (!user && !operation.security?.some((way: object) => !Object.keys(way).length))
        throw new Refusal(401, 'Not authenticated');

      const path = Object.fromEntries(
        Object.entries(route.pattern.exec(pathname)!.groups ?? {}).map(([key, value]) => [
          key,
          decodeURIComponent(value),
        ]),
      );
      const query = gather(searchParams);
      const form = request.headers.get('content-type')?.startsWith('multipart/');
      const body =
        operation.requestBody && (form ? gather(await formOf(request)) : await request.json().catch(() => undefined));
      const check = (operation.check ??= checksOf(operation));
      const detail = [
        ...complaints('path', check.path, path),
        ...complaints('query', check.query, query),
        ...(body === undefined && !operation.requestBody?.required ? [] : complaints('body', check.body, body)),
      ];
      if (detail.length) throw new Refusal(422, detail);

      const result = await handler({ path, query, body, user, db });
      const status = Number(Object.keys(operation.responses)[0]);
      if (result === undefined) return new Response(null, { status });
      if (result instanceof Blob) return new Response(result, { status });
      const departures = complaints('answer', check.answer, result);
      if (departures.length)
        throw new Error(`${operation.operationId} departs from the contract: ${JSON.stringify(departures)}`);
      return Response.json(result, { status });
    } catch (failure) {
      if (failure instanceof Refusal) return Response.json({ detail: failure.detail }, { status: failure.status });
      throw failure;
    }
  };

/** React Native's types know only its own form, which can't be read. */
const formOf = (request: Request) => request.formData() as Promise<unknown> as Promise<URLSearchParams>;

/** A name that is given once stands for its value, one that is repeated for a list. */
function gather(pairs: URLSearchParams) {
  const valueOf = (all: unknown[]) => (all.length > 1 ? all : all[0]);
  return Object.fromEntries([...new Set(pairs.keys())].map((key) => [key, valueOf(pairs.getAll(key))]));
}

/** Made when an operation is first called, as all of them would hold up the start. */
function checksOf(operation: any) {
  const parameters = operation.parameters.map((one: any) =>
    one.$ref ? components.parameters[one.$ref.split('/').pop()] : one,
  );
  const given = (place: string) => {
    const some = parameters.filter((one: any) => one.in === place);
    return texts.compile({
      type: 'object',
      properties: Object.fromEntries(some.map((one: any) => [one.name, one.schema])),
      required: some.filter((one: any) => one.required).map((one: any) => one.name),
    });
  };
  const content = (message: any) => {
    const [type, { schema }]: any = Object.entries(message?.content ?? {})[0] ?? ['', {}];
    return schema && (type.startsWith('multipart/') ? texts : records).compile(schema);
  };
  return {
    path: given('path'),
    query: given('query'),
    body: content(operation.requestBody),
    answer: content(Object.values(operation.responses)[0]),
  };
}

function complaints(place: string, check: ValidateFunction | undefined, value: unknown) {
  if (!check || check(value)) return [];
  return check.errors!.map(({ instancePath, keyword, message, params }) => ({
    loc: [place, ...instancePath.split('/').slice(1), ...(params.missingProperty ? [params.missingProperty] : [])],
    type: keyword,
    msg: message,
  }));
}
