import { randomUUID } from 'node:crypto';

import type { StockMovementReason } from '../../src/api/types/stockMovementReason';
import type { Variant } from '../catalogue/products';
import { backInStock } from '../catalogue/stockAlerts';
import { DAY } from '../clock';
import type { Db } from '../db';
import { Refusal, refusal, type Scene } from '../handler';
import type { User } from '../people';

type Movement = {
  id: string;
  variant_id: string;
  change: number;
  reason: StockMovementReason;
  note: string | null;
  /** The account that signed for it. */
  by: string | null;
  created_at: string;
};

type Signature = { note?: string | null; by?: User | null };

export const tables = () => ({ movements: [] as Movement[] });

/** Records the seeded stock before any other scene. */
export const scenes = (): Scene[] => [{ ago: 1000 * DAY, play: openLedgers }];

/** All changes of stock go through this function. */
export function moveStock(
  db: Db,
  variant: Variant,
  change: number,
  reason: StockMovementReason,
  signed: Signature = {},
) {
  if (variant.stock + change < 0) throw new Refusal(409, 'Not enough stock');
  if (!change) return;
  Object.assign(variant, { stock: variant.stock + change });
  record(db, variant, change, reason, signed);
  if (change > 0) backInStock(db, variant.id);
}

/** Corrects the stock to the number of units that were counted. */
export const countStock = (db: Db, variant: Variant, stock: number, signed: Signature = {}) =>
  moveStock(db, variant, stock - variant.stock, 'adjustment', signed);

/** `unitCost` is in cents, and becomes the cost of later sales unless it is 0. */
export function purchase(db: Db, variant: Variant, quantity: number, unitCost: number, signed: Signature = {}) {
  if (quantity < 1) throw refusal(422, 'quantity', 'quantity');
  if (unitCost) variant.cost = unitCost;
  moveStock(db, variant, quantity, 'purchase', signed);
}

/** Puts sold units back into stock, unless their variant was deleted. */
export function restock(
  db: Db,
  { product_id, variant_id, quantity }: { product_id: string; variant_id: string; quantity: number },
  reason: 'cancellation' | 'return',
  signed: Signature = {},
) {
  const variant = db.products.get(product_id)?.variants.find(({ id }) => id === variant_id);
  if (variant) moveStock(db, variant, quantity, reason, signed);
}

/** The latest first. */
export const movementsOf = (db: Db, variant: Variant) =>
  db.movements.filter(({ variant_id }) => variant_id === variant.id).toReversed();

function record(db: Db, variant: Variant, change: number, reason: StockMovementReason, { note = null, by }: Signature) {
  const signature = { note, by: by?.id ?? null, created_at: db.clock.text() };
  db.movements.push({ id: randomUUID(), variant_id: variant.id, change, reason, ...signature });
}

function openLedgers(db: Db) {
  const moved = new Map<string, number>();
  for (const { variant_id, change } of db.movements) moved.set(variant_id, (moved.get(variant_id) ?? 0) + change);
  for (const variant of [...db.products.values()].flatMap(({ variants }) => variants)) {
    const units = variant.stock - (moved.get(variant.id) ?? 0);
    if (units) record(db, variant, units, 'adjustment', { note: 'Inventario inicial' });
  }
}
