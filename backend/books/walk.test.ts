import { randomUUID } from 'node:crypto';

import { ReturnStatus } from '../../src/api/types/returnStatus';
import { onSale, priceOf } from '../catalogue/products';
import { DAY, HOUR, MINUTE } from '../clock';
import { createDb, type Db } from '../db';
import { Refusal } from '../handler';
import { buy, SEEDED } from '../history/buy';
import { couriers, neighbours, sellers } from '../history/town';
import { amount } from '../money';
import { cancelParts, dropRemainder, giveUp, keepRemainder } from '../orders/cancelling';
import { claimReasons, isOpen, moveClaim, nextSteps, openClaim, refundableOf } from '../orders/claims';
import { isAtStore, isUnderWay, liveParts, statusOf, type PlacedOrder } from '../orders/order';
import { markReady, markReceived } from '../orders/packing';
import { dueOnDelivery, settleRefund } from '../orders/payment';
import { cancelByStore, failDelivery, handOver, pack, pickUp, releaseOrders, take } from '../orders/progress';
import { moveWindow, sendAgain } from '../orders/windows';
import { people } from '../people';
import { brokenBooks } from './broken';
import { receiveCash } from './cash';
import { counterShelf, ringUp, takeBack } from './counter';
import { canInvoiceOrder, invoiceFee, invoiceOrder, recordOrderInvoice } from './invoices';
import { pointIds } from './issuer';
import { chargeMembership, chargesOf, endMembership, keepMembership, leaveMembership } from './memberships';
import { canTake, routeOf } from './routes';
import { closePeriod, paySettlement, recordPartInvoice } from './settlements';
import { moveStock, purchase } from './stock';

/** Everything that can happen, applied to random records, whether it is allowed or not. */
function happenings(db: Db, one: <Thing>(things: Iterable<Thing>) => Thing) {
  const latest = <Thing>(things: Iterable<Thing>) => one([...things].slice(-6));
  const orders = [...db.orders.values()];
  const order = one([latest(orders), ...orders.filter(isUnderWay).slice(-3)]);
  const part = one(order.parts);
  /** Mostly an order for which the step is possible: otherwise few orders would get far. */
  const fitting = (fits: (order: PlacedOrder) => unknown) => {
    const best = orders.findLast(fits) ?? order;
    return one([best, best, order]);
  };
  const loaded = fitting((each) => statusOf(each) === 'consolidated');
  const awaited = fitting((each) => each.courier_id && each.parts.some((some) => isAtStore(each, some)));
  const arrived = latest(orders.filter((each) => statusOf(each) === 'delivered'));
  const store = db.stores.get(one(Object.values(sellers)))!;
  const claim = one([latest(db.returns.values()), ...[...db.returns.values()].filter(isOpen)]);
  const sale = latest(db.counterSales.values());
  const { variant } = one(counterShelf(db));
  const good = (): [string, number] => [
    one(onSale(db).filter(({ variants }) => variants[0]!.active)).slug,
    one([1, 2, 3]),
  ];
  const number = one(['009-001-000000001', '009-001-000000002', '009-001-000000003']);

  const buys = () =>
    buy(db, one(neighbours), [...new Map([good(), good()])], {
      pays: one(['onDelivery', 'card'] as const),
      window: one([undefined, 'h15'] as const),
      collects: one([false, false, false, true]),
      coupon: one([undefined, 'HOLA10', 'MENOS5']),
      named: one([true, true, false]),
    });
  const forward = {
    packs: () => pack(db, awaited, one(awaited.parts)),
    takes: () => take(db, fitting(canTake), one([couriers.diego, couriers.diego, couriers.sofia, people.newCourier])),
    picksUp: () =>
      pickUp(
        db,
        awaited,
        one(awaited.parts),
        one([SEEDED.pickup_code, SEEDED.pickup_code, SEEDED.pickup_code, '0000']),
      ),
    handsOver() {
      const { cash, transfer } = dueOnDelivery(db, loaded);
      const collected = { cash: amount(cash + one([0, 0, 0, 1])), transfer: amount(transfer), transfer_seen: true };
      handOver(db, loaded, { pin: SEEDED.pin, collected });
    },
    movesClaim() {
      const status = one([...nextSteps[claim.status], ...nextSteps[claim.status], one(Object.values(ReturnStatus))]);
      const refund_amount =
        status === 'refunded' ? amount(Math.floor(refundableOf(db, claim) * one([0.4, 1, 2]))) : null;
      moveClaim(db, claim, { status, refund_amount, note: status === 'rejected' ? 'No procede' : null });
    },
  };
  const others = {
    buys,
    receives: () => markReceived(db, order, part),
    readies: () => markReady(db, order, part),
    fails: () =>
      failDelivery(
        db,
        fitting((each) => routeOf(db, each)),
        'Nadie abrió',
      ),
    relieves: () => releaseOrders(db, one([couriers.diego, couriers.sofia])),
    sendsAgain: () =>
      sendAgain(
        db,
        fitting(({ failure }) => failure),
        'h15',
      ),
    givesUp: () =>
      giveUp(
        db,
        fitting(({ failure }) => failure),
      ),
    moves: () => moveWindow(db, order, one(['h15', 'midday']), 'Lo pidió'),
    cancels: () =>
      cancelParts(db, order, one([[part], liveParts(order)]), {
        by: one(['customer', 'staff'] as const),
        reason: 'No',
      }),
    storeCancels: () => cancelByStore(db, order, part, 'Se agotó'),
    decides: () =>
      one([keepRemainder, dropRemainder])(
        db,
        fitting((each) => each.decision_due_at),
      ),
    settlesRefund() {
      const owing = latest(orders.filter(({ refunds }) => refunds.length));
      settleRefund(db, owing, one(owing.refunds), 'TRF-1');
    },
    receivesCash: () => receiveCash(db, latest(db.routes.values()), people.admin),
    claims() {
      const { id, items } = one(arrived.parts);
      const claimed = [{ order_item_id: items[0]!.id, quantity: one([1, 1, 3]) }];
      openClaim(db, db.users.get(arrived.user_id)!, {
        suborder_id: id,
        reason_id: claimReasons[0]!.reason_id,
        items: claimed,
      });
    },
    storeInvoices: () => recordPartInvoice(db, one(arrived.parts), number),
    closes: () =>
      closePeriod(db, {
        vendor_id: store.id,
        period_start: db.clock.text(-one([2, 30]) * DAY),
        period_end: db.clock.text(),
      }),
    pays: () => paySettlement(db, latest(db.settlements.values())),
    charges: () => chargeMembership(db, store, one(['paid', 'declined', 'given'] as const)),
    leaves: () =>
      one([leaveMembership, keepMembership, endMembership])(db, db.stores.get(latest(db.memberships.keys()))!),
    invoicesFee: () => invoiceFee(db, latest(chargesOf(db))),
    invoices: () =>
      invoiceOrder(
        db,
        fitting((each) => canInvoiceOrder(db, each)),
      ),
    recordsInvoice: () =>
      recordOrderInvoice(
        db,
        fitting((each) => canInvoiceOrder(db, each)),
        number,
      ),
    movesStock: () =>
      one([true, false]) ? purchase(db, variant, one([0, 5]), 300) : moveStock(db, variant, -20, 'adjustment'),
    ringsUp: () =>
      ringUp(db, people.cashier, {
        counter_sale_id: one([randomUUID(), randomUUID(), sale.id]),
        emission_point_id: pointIds.counter,
        lines: [{ variant_id: variant.id, quantity: 2 }],
        billing: one([{}, { kind: 'cedula', number: '1712345678', name: 'Ana' } as const]),
        payment: { cash: '1', transfer: amount(2 * priceOf(variant, db.clock.now()).price - one([100, 100, 0])) },
      }),
    takesBack: () =>
      takeBack(db, people.cashier, sale, {
        counter_return_id: randomUUID(),
        reason: 'No sirve',
        damaged: one([true, false]),
        lines: [{ counter_sale_item_id: sale.lines[0]!.id, quantity: one([1, 2]) }],
      }),
    changesTerms: () => {
      db.invoicing.mode = one(['simulated', 'simulated', 'off'] as const);
      db.shop.cash_limit = one(['10.00', '100.00']);
    },
    waits: () => db.clock.advance(one([1000, MINUTE, HOUR, HOUR, 30 * HOUR])),
  };
  return [{ ...forward, ...others }, { ...forward, buys }, forward].flatMap((some) => Object.entries(some));
}

const factsOf = ({
  orders,
  returns,
  routes,
  movements,
  settlements,
  memberships,
  vouchers,
  establishments,
  counterSales,
  coupons,
  perks,
}: Db) =>
  JSON.stringify([
    movements.length,
    [orders, returns, routes, settlements, memberships, vouchers, establishments, counterSales, coupons, perks].map(
      (table) => [...table.values()],
    ),
  ]);

function outcomeOf(happen: () => unknown) {
  try {
    happen();
    return 'done';
  } catch (failure) {
    if (failure instanceof Refusal) return 'refused';
    throw failure;
  }
}

afterEach(() => jest.useRealTimers());

test('after 500 random steps the books are right, and refused steps have changed nothing', () => {
  jest.useFakeTimers({ now: Date.parse('2026-03-11T10:30-05:00') });
  const db = createDb();
  let seed = 15;
  const one = <Thing>(things: Iterable<Thing>) => {
    const all = [...things];
    seed = (seed * 48_271) % 2_147_483_647;
    return all[seed % all.length]!;
  };
  const seen = { done: new Set<string>(), refused: new Set<string>() };

  for (let step = 0; step < 500; step += 1) {
    jest.advanceTimersByTime(one([0, 1]));
    const [name, happen] = one(happenings(db, one));
    const before = factsOf(db);
    const outcome = outcomeOf(happen);
    seen[outcome].add(name);
    const wrong = outcome === 'done' ? brokenBooks(db) : factsOf(db) === before ? [] : ['refused, and yet changed'];
    expect({ step, name, wrong }).toEqual({ step, name, wrong: [] });
  }
  expect([...seen.done]).toEqual(
    expect.arrayContaining(['buys', 'picksUp', 'handsOver', 'fails', 'claims', 'movesClaim']),
  );
  expect(Math.min(seen.done.size, seen.refused.size)).toBeGreaterThan(20);
}, 120_000);
