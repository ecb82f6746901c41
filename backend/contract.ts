import formats from 'ajv-formats';
import { fullFormats } from 'ajv-formats/dist/formats';
import Ajv, { type FormatDefinition, type Options, type ValidateFunction } from 'ajv/dist/2020';

import contract from '../contract/generated/3.1.0/openapi.json';
import type { Operations } from './operations';

/** The content type of uploads. */
export const FORM = 'multipart/form-data';

type Checks = Record<'path' | 'query' | 'body' | 'answer', ValidateFunction | undefined>;

/**
 * References become absolute, so that each schema can be compiled by itself. `mapping` is removed, as Ajv doesn't
 * support it.
 */
const { paths, components } = JSON.parse(
  JSON.stringify(contract)
    .replaceAll('"#/', '"contract#/')
    .replace(/,"mapping":{[^}]*}/g, ''),
);
const checker = (more: Options) =>
  formats(new Ajv({ allErrors: true, useDefaults: true, strict: false, discriminator: true, ...more }))
    .addFormat('date-time', isMoment)
    .addSchema({ components }, 'contract');
const records = checker({});
const texts = checker({ coerceTypes: 'array' });

/** Refuses leap seconds: they are valid in RFC 3339, but JavaScript can't parse them. */
function isMoment(text: string) {
  const { validate } = fullFormats['date-time'] as FormatDefinition<string>;
  return (validate as (text: string) => boolean)(text) && !Number.isNaN(Date.parse(text));
}

/** Matches a path in which each `{name}` stands for one segment. */
export function matcher(pattern: string) {
  const expression = new RegExp(`^${pattern.replace(/{(\w+)}/g, '(?<$1>[^/]+)')}$`);
  return (path: string) => {
    const names = expression.exec(path);
    return names && Object.fromEntries(Object.entries(names.groups ?? {}).map(([key, value]) => [key, decoded(value)]));
  };
}

/** `{` sorts last, so a fixed segment is preferred to a parameter. */
const routes = Object.keys(paths)
  .toSorted()
  .map((path) => ({ match: matcher(path), methods: paths[path] }));

/** The operation for a request, with the path's parameters. */
export function operationFor(method: string, pathname: string) {
  for (const { match, methods } of routes) {
    const operation = methods[method.toLowerCase()];
    const path = operation && match(pathname);
    if (path) return { ...operationInfo(operation), path };
  }
  return null;
}

function operationInfo(operation: any) {
  const [status, answer] = Object.entries<any>(operation.responses).find(([one]) => one < '300')!;
  return {
    name: operation.operationId as keyof Operations,
    open: operation.security?.some((way: object) => !Object.keys(way).length) ?? false,
    body: operation.requestBody as { required?: boolean; content: object } | undefined,
    status: Number(status),
    type: Object.keys(answer.content ?? {})[0],
    checks: (operation.checks ??= checksOf(operation, answer)) as Checks,
  };
}

/** Compiled at an operation's first call: compiling all would delay the start. */
function checksOf(operation: any, answer: any): Checks {
  const parameters = (operation.parameters ?? []).map((one: any) =>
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
    if (type === FORM) return texts.compile({ ...schema, properties: { file: { type: 'object' } } });
    return schema && records.compile(schema);
  };
  return { path: given('path'), query: given('query'), body: content(operation.requestBody), answer: content(answer) };
}

export function validationErrors(place: string, check: ValidateFunction | undefined, value: unknown) {
  if (!check || check(value)) return [];
  return check.errors!.map(({ instancePath, keyword, message, params }) => ({
    loc: [place, ...instancePath.split('/').slice(1), ...(params.missingProperty ? [params.missingProperty] : [])],
    type: keyword,
    msg: message,
    ctx: params,
  }));
}

function decoded(segment: string) {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}
