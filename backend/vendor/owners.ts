import type { Db } from '../db';
import { person } from '../people';

/** Gives every store without an owner an account named after its slug, so that somebody can pack its orders. */
export function seed(db: Db) {
  const run = new Set([...db.users.values()].map(({ vendor_id }) => vendor_id));
  for (const { id, slug, name } of db.stores.values()) {
    if (run.has(id)) continue;
    const owner = person(slug, name, 'vendor', { vendor_id: id, runs_a_store: true });
    db.users.set(owner.id, owner);
  }
}

export const ownerOf = (db: Db, storeId: string) =>
  [...db.users.values()].find(({ vendor_id }) => vendor_id === storeId)!;
