import type { Handlers } from './handler';

export const health: Handlers = {
  readHealth: () => ({ status: 'ok', version: 'development', database: 'memory' }),
};
