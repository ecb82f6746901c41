import type { Milestone } from '../../src/api/types/milestone';
import type { MilestoneKind } from '../../src/api/types/milestoneKind';
import type { OrderPlace } from '../../src/api/types/orderPlace';
import type { Stage } from '../../src/api/types/stage';
import { isInPool } from '../books/routes';
import { MINUTE } from '../clock';
import { faceOf } from '../couriers/face';
import type { Db } from '../db';
import type { Handlers } from '../handler';
import { nameOf } from '../people';
import { isCancelled, isUnderWay, liveParts, ownOrder, statusOf, type PlacedOrder } from './order';

/** The minutes from taking an immediate order to its delivery. */
const TAKES = { least: 25, most: 40 };

export const handlers: Handlers = {
  readTracking({ db, user, path }) {
    const order = ownOrder(db, user, path.order_id);
    const courier = db.users.get(order.courier_id ?? '');
    return {
      order_id: order.id,
      number: order.number,
      stage: stageOf(db, order),
      pin: isUnderWay(order) && !order.failure ? order.pin : null,
      courier_name: nameOf(db, order.courier_id),
      courier_face_id: courier ? faceOf(db, courier.id).face_id : null,
      estimate: estimateOf(db, order),
      milestones: milestonesOf(db, order),
      places: placesOf(db, order),
    };
  },
};

function stageOf(db: Db, order: PlacedOrder): Stage {
  const status = statusOf(order);
  if (status === 'waiting_for_courier') return isInPool(db, order) ? status : 'preparing';
  return status === 'partially_cancelled' || status === 'ready_for_route' ? 'preparing' : status;
}

function estimateOf(db: Db, order: PlacedOrder) {
  if (!isUnderWay(order) || order.failure || !order.is_immediate || !order.taken_at) return null;
  const gone = Math.floor((db.clock.now() - Date.parse(order.taken_at)) / MINUTE);
  return { from_minutes: Math.max(TAKES.least - gone, 5), to_minutes: Math.max(TAKES.most - gone, 10) };
}

function milestonesOf(db: Db, order: PlacedOrder): Milestone[] {
  const parts = isCancelled(order) ? order.parts : liveParts(order);
  const step = (kind: MilestoneKind, at: string | null, place_name: string | null = null) => ({
    kind,
    place_name,
    done: at !== null,
    at,
  });
  const last = (times: (string | null)[]) =>
    times.reduce((latest, one) => latest && one && (one > latest ? one : latest));
  const byCourier = [
    step('taken', order.taken_at),
    ...parts.map((part) => step('picked_up', part.picked_up_at, db.stores.get(part.vendor_id)!.name)),
    step('on_the_way', last(parts.map(({ picked_up_at }) => picked_up_at))),
  ];
  const steps = [
    step('placed', order.placed_at),
    step('confirmed', last(parts.map(({ received_at }) => received_at))),
    ...(order.address ? byCourier : []),
    step('delivered', last(parts.map(({ delivered_at }) => delivered_at))),
  ];
  // Couriers visit stores in any order, and can take an order that its stores haven't confirmed.
  const reached = steps.filter(({ done }) => done).toSorted((one, other) => one.at!.localeCompare(other.at!));
  if (isCancelled(order)) return [...reached, step('cancelled', last(parts.map((part) => part.cancelled_at)))];
  if (order.failure) return [...reached, step('failed', order.failure.failed_at)];
  return [...reached, ...steps.filter(({ done }) => !done)];
}

export function placesOf(db: Db, { address, parts }: PlacedOrder): OrderPlace[] {
  const stores = parts.flatMap(({ vendor_id }) => {
    const { name, pickup } = db.stores.get(vendor_id)!;
    return pickup ? { kind: 'pickup' as const, name, latitude: pickup.latitude, longitude: pickup.longitude } : [];
  });
  if (!address) return stores;
  return [
    { kind: 'delivery', name: address.line, latitude: address.latitude, longitude: address.longitude },
    ...stores,
  ];
}
