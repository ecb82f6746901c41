import * as health from './health';

/** What the backend is made of; each is a `Room`, and they are seeded in this order. */
export const rooms = { health };
