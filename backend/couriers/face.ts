import type { CourierFace } from '../../src/api/types/courierFace';
import type { Db } from '../db';
import { found, need, Refusal, type Handlers, type Page } from '../handler';
import { announcePerson } from '../orders/order';
import { people, type User } from '../people';
import { keepPhoto } from '../photos';

export const tables = () => ({
  /** By the courier's account id. */
  faces: new Map<string, CourierFace>(),
});

export function seed(db: Db) {
  drawFace(db, people.courier);
  refuseFace(db, people.refusedCourier, 'Sales con el casco puesto y no se te reconoce.');
}

export const drawFace = (db: Db, courier: User) =>
  keepFace(db, courier, new Blob([portrait], { type: 'image/svg+xml' }));

export const handlers: Handlers = {
  readMyFace({ db, user }) {
    need(user, 'courier');
    return faceOf(db, user.id);
  },
  takeMyFace({ db, user, body }) {
    need(user, 'courier');
    return keepFace(db, user, body.file);
  },
  downloadMyFace: ({ db, user, path }) => facePhoto(db, user.id, path.file_object_id),
};

/** The test photo that a browser sends, where the app can't check a face. */
export const pages: Page[] = [
  {
    pattern: '/dev/test-face',
    answer: () => new Response(portrait.replace('</svg>', STAMP), { headers: { 'content-type': 'image/svg+xml' } }),
  },
];

const STAMP = `<path d="M0 146h200v26H0z" fill="#b91c1c"/>
<text x="100" y="164" font-family="sans-serif" font-size="14" font-weight="bold" fill="#fff" text-anchor="middle">FOTO DE PRUEBA</text></svg>`;

export const faceOf = (db: Db, courierId: string): CourierFace =>
  db.faces.get(courierId) ?? { state: 'missing', face_id: null, refusal: null };

/** The courier's current photo. An earlier one is a 404. */
export function facePhoto(db: Db, courierId: string, faceId: string) {
  if (faceOf(db, courierId).face_id !== faceId) throw new Refusal(404, 'Not found');
  return found(db.photos.get(faceId));
}

export const refuseFace = (db: Db, courier: User, refusal: string) =>
  setFace(db, courier, { state: 'refused', face_id: null, refusal });

export const announceCourier = (db: Db, { id, courier_id }: User) =>
  db.signal((user) => user.permissions.includes('couriers.manage'), { entity: 'admin_couriers', id: courier_id ?? id });

const keepFace = (db: Db, courier: User, file: Blob) =>
  setFace(db, courier, { state: 'on_file', face_id: keepPhoto(db, file).file_object_id, refusal: null });

function setFace(db: Db, courier: User, face: CourierFace) {
  db.faces.set(courier.id, face);
  db.signal(courier.id, { entity: 'courier_face', id: courier.id });
  announceCourier(db, courier);
  announcePerson(db, courier);
  return face;
}

const portrait = `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="600" viewBox="0 0 200 200">
<path d="M0 0h200v200H0z" fill="#cfe3ea"/><path d="M22 200c2-34 24-48 52-52h52c28 4 50 18 52 52z" fill="#e8803c"/>
<path d="M58 150l14 50M142 150l-14 50" stroke="#fbe3b8" stroke-width="9"/><path d="M82 128h36v24c-8 12-28 12-36 0z" fill="#b97e55"/>
<ellipse cx="100" cy="92" rx="39" ry="48" fill="#cf9468"/><path d="M60 88c-6-40 14-58 40-58s46 18 40 58c-4-12-8-20-14-26-16 6-38 6-52 0-6 6-10 14-14 26z" fill="#2f2430"/>
<g fill="#2f2430"><circle cx="85" cy="92" r="4.5"/><circle cx="115" cy="92" r="4.5"/></g>
<path d="M77 80q8-5 16 0M107 80q8-5 16 0M86 116q14 12 28 0M100 94l-4 12h7" fill="none" stroke="#2f2430" stroke-width="3.5" stroke-linecap="round"/></svg>`;
