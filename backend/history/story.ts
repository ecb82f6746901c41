import { canReceiveCash, deliveredOn, receiveCash } from '../books/cash';
import { canInvoicePart, recordPartInvoice } from '../books/settlements';
import { photo } from '../catalogue/drawings/picture';
import { MINUTE } from '../clock';
import type { Db } from '../db';
import type { Scene } from '../handler';
import { amount } from '../money';
import { cancelParts, giveUp } from '../orders/cancelling';
import { claimOn, claimReasons, moveClaim, openClaim, refundableOf } from '../orders/claims';
import { liveParts, type PlacedOrder } from '../orders/order';
import { settleRefund } from '../orders/payment';
import { bring, cancelByStore, failDelivery, pickUp, take } from '../orders/progress';
import { sendAgain } from '../orders/windows';
import { people, type User } from '../people';
import { keepPhoto } from '../photos';
import { buy, type Good, type Wishes } from './buy';

type Step = (db: Db, order: PlacedOrder, courier: User) => void;

const SVG = { type: 'image/svg+xml' };
let dented: Blob | undefined;

/** Steps for a single part use the order's first part. */
const steps = {
  packed: (db, order) => bring(db, order, 'ready'),
  taken: take,
  firstPickedUp: (db, order) => pickUp(db, order, order.parts[0]!, order.parts[0]!.pickup_code),
  pickedUp: (db, order, courier) => bring(db, order, 'picked_up', courier),
  delivered: (db, order, courier) => bring(db, order, 'delivered', courier),
  cashReceived(db, order) {
    const route = [...db.routes.values()].findLast((one) => deliveredOn(db, one).includes(order));
    if (route && order.taken.cash && canReceiveCash(route)) receiveCash(db, route, people.admin);
  },
  storesInvoice(db, { parts, number }) {
    for (const part of parts)
      if (canInvoicePart(db, part)) recordPartInvoice(db, part, `001-002-${String(number).padStart(9, '0')}`);
  },

  failed: (db, order) => failDelivery(db, order, 'Nadie abrió la puerta'),
  sentAgain: (db, order) => sendAgain(db, order, 'h10'),
  givenUp: (db, order) => giveUp(db, order),
  customerCancels: (db, order) =>
    cancelParts(db, order, liveParts(order), { by: 'customer', reason: 'Me equivoqué de producto' }),
  storeCancels: (db, order) => cancelByStore(db, order, order.parts[0]!, 'Se agotó el producto'),
  staffCancels: (db, order) =>
    cancelParts(db, order, liveParts(order), { by: 'staff', reason: 'Otro motivo', note: 'Lo pidió por teléfono.' }),
  refundSettled: (db, order) => settleRefund(db, order, order.refunds[0]!, `TRF-${order.number}`),

  claimed(db, { user_id, parts: [part] }) {
    const items = [{ order_item_id: part!.items[0]!.id, quantity: 1 }];
    const why = { reason_id: claimReasons[0]!.reason_id, note: 'Uno llegó golpeado.' };
    const claim = openClaim(db, db.users.get(user_id)!, { suborder_id: part!.id, ...why, items });
    claim.photos.push(keepPhoto(db, (dented ??= new Blob([photo('parcel', '#8d6e63', 2, 800)], SVG))));
  },
  claimedWithoutAWord(db, { user_id, parts: [part] }) {
    const items = [{ order_item_id: part!.items[0]!.id, quantity: 1 }];
    openClaim(db, db.users.get(user_id)!, { suborder_id: part!.id, reason_id: claimReasons[3]!.reason_id, items });
  },
  claimApproved: (db, order) => moveClaim(db, claimOf(db, order), { status: 'approved' }),
  claimRejected: (db, order) =>
    moveClaim(db, claimOf(db, order), { status: 'rejected', note: 'En la foto del paquete salió en buen estado.' }),
  claimPickedUp: (db, order) => moveClaim(db, claimOf(db, order), { status: 'picked_up' }, people.admin),
  claimRefunded(db, order) {
    const claim = claimOf(db, order);
    moveClaim(db, claim, { status: 'refunded', refund_amount: amount(refundableOf(db, claim)) });
  },
} satisfies Record<string, Step>;

/** The name of a step, a function, or a pause in milliseconds. */
export type Plot = (keyof typeof steps | Step | number)[];

export type Story = Wishes & {
  /** How many milliseconds before the start it is placed. */
  ago: number;
  customer: User;
  /** A function is called when the order is placed. */
  goods: Good[] | (() => Good[]);
  plot?: Plot;
  courier?: User;
  /** The time between two steps. */
  pace?: number;
};

/** The steps of an order without problems. */
export const WHOLE_WAY = ['packed', 'taken', 'pickedUp', 'delivered', 'cashReceived', 'storesInvoice'] as const;

/** The scenes of one order: it is placed, and then each step of `plot` happens. */
export function story({
  ago,
  customer,
  goods,
  plot = [],
  courier = people.courier,
  pace = 10 * MINUTE,
  ...wishes
}: Story) {
  let order: PlacedOrder;
  const scenes: Scene[] = [
    { ago, play: (db) => (order = buy(db, customer, typeof goods === 'function' ? goods() : goods, wishes)) },
  ];
  let left = ago;
  for (const step of plot) {
    left -= typeof step === 'number' ? step : pace;
    if (typeof step === 'number') continue;
    const work: Step = typeof step === 'string' ? steps[step] : step;
    scenes.push({ ago: Math.max(left, 0), play: (db) => work(db, order, courier) });
  }
  return scenes;
}

const claimOf = (db: Db, order: PlacedOrder) => claimOn(db, order.parts[0]!)!;
