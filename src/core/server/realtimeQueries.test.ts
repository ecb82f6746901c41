import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { ENTITY_KEYS } from '@/core/server/realtimeQueries';

import contract from '../../../contract/generated/3.1.0/openapi.json';

const READABLE = Object.entries(contract.paths)
  .filter(([, methods]) => 'get' in methods)
  .map(([path]) => path.replace(/{\w+}/g, 'ID'));

test('every path that a signal or a write refetches exists', () => {
  const told = Object.values(ENTITY_KEYS).flatMap((pathsOf) => pathsOf('ID'));
  expect(told.filter((path) => !READABLE.includes(path))).toEqual([]);

  const sources = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) => /\.tsx?$/.test(file));
  const moved = sources
    .flatMap((file) => [...readFileSync(join('src', file), 'utf8').matchAll(/queriesUnder\(([^)]*)\)/g)])
    .flatMap(([, paths]) => [...paths!.matchAll(/'(.*?)'/g)].map(([, path]) => path!));
  expect(moved).toContain('/api/orders');
  expect(moved.filter((start) => !READABLE.some((path) => path.startsWith(start)))).toEqual([]);
});
