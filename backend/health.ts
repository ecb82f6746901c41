/*
 * Keeps client failures in an in-memory list that the reporting handler appends to; the health
 * answer is fixed.
 */
import type { ClientFailure } from '../src/api/types/clientFailure';
import type { Handlers } from './handler';

export const tables = () => ({ clientFailures: [] as ClientFailure[] });

export const handlers: Handlers = {
  readHealth: () => ({ status: 'ok', version: 'development', database: 'memory' }),
  reportClientFailure({ body, db }) {
    db.clientFailures.push(body);
    return {};
  },
};
