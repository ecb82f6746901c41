import type { Db } from '../db';
import { Refusal } from '../handler';
import { keepPhoto } from '../photos';
import { scheduleCollection } from './delivery';
import { announce, recordEvent, isAtStore, type Part, type PlacedOrder } from './order';

const MOST_PHOTOS = 3;

export const canMarkReady = (order: PlacedOrder, part: Part) => isAtStore(order, part) && part.status === 'pending';

export const canMarkReceived = (order: PlacedOrder, part: Part) => canMarkReady(order, part) && !part.received_at;

export const takesPackagePhotos = (order: PlacedOrder, part: Part) =>
  isAtStore(order, part) && part.package_photos.length < MOST_PHOTOS;

export const courierComesFor = (order: PlacedOrder, part: Part) => isAtStore(order, part) && !!order.courier_id;

/** The store's code for the courier. Null until the parcel is ready and a courier has taken the order. */
export const pickupCodeOf = (order: PlacedOrder, part: Part) =>
  courierComesFor(order, part) && part.status === 'ready' && part.package_photos.length ? part.pickup_code : null;

/** A repeat changes nothing, since the first answer may have got lost. */
export function markReceived(db: Db, order: PlacedOrder, part: Part) {
  if (part.received_at && part.status !== 'cancelled') return;
  if (!canMarkReceived(order, part)) throw new Refusal(409, 'No longer at the store');
  part.received_at = db.clock.text();
  announce(db, order);
}

export function photograph(db: Db, order: PlacedOrder, part: Part, file: Blob) {
  if (!takesPackagePhotos(order, part)) throw new Refusal(409, 'Takes no more photos');
  part.package_photos.push({ ...keepPhoto(db, file), taken_at: db.clock.text() });
  announce(db, order);
}

export function markReady(db: Db, order: PlacedOrder, part: Part) {
  if (part.ready_at && part.status !== 'cancelled') return;
  if (!canMarkReady(order, part)) throw new Refusal(409, 'No longer at the store');
  part.status = 'ready';
  part.ready_at = db.clock.text();
  part.received_at ??= part.ready_at;
  scheduleCollection(db, order);
  recordEvent(db, order);
}
