import { facePhoto } from '../couriers/face';
import { found, type Handlers } from '../handler';
import { ownOrder } from './order';

export const handlers: Handlers = {
  downloadOrderPackagePhoto({ db, user, path }) {
    const photos = ownOrder(db, user, path.order_id).parts.flatMap(({ package_photos }) => package_photos);
    const photo = found(photos.find(({ file_object_id }) => file_object_id === path.file_object_id));
    return found(db.photos.get(photo.file_object_id));
  },
  downloadOrderCourierFace: ({ db, user, path }) =>
    facePhoto(db, found(ownOrder(db, user, path.order_id).courier_id), path.file_object_id),
};
