import { facePhoto } from '../couriers/face';
import type { Db } from '../db';
import { found, type Handlers } from '../handler';
import { ownOrder, ownPart, type Part } from './order';
import { photograph } from './packing';

export const handlers: Handlers = {
  addPackagePhoto({ db, user, path, body }) {
    const { order, part } = ownPart(db, user, path.suborder_id);
    photograph(db, order, part, body.file);
  },
  downloadPackagePhoto: ({ db, user, path }) =>
    packagePhoto(db, [ownPart(db, user, path.suborder_id).part], path.file_object_id),
  downloadOrderPackagePhoto: ({ db, user, path }) =>
    packagePhoto(db, ownOrder(db, user, path.order_id).parts, path.file_object_id),
  downloadOrderCourierFace: ({ db, user, path }) =>
    facePhoto(db, found(ownOrder(db, user, path.order_id).courier_id), path.file_object_id),
};

function packagePhoto(db: Db, parts: Part[], id: string) {
  found(parts.flatMap(({ package_photos }) => package_photos).find(({ file_object_id }) => file_object_id === id));
  return found(db.photos.get(id));
}
