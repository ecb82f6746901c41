import type { Product } from '../catalogue/products';
import type { Store } from '../catalogue/stores';
import type { Db } from '../db';
import { fixedId } from '../fixedId';
import { found, Refusal, refusal, type Page } from '../handler';
import { keepPhoto } from '../photos';
import { productOf, productsOf } from './products';
import { variantOf } from './variants';

const MOST = 3;
const HEAVIEST = 5 * 1024 * 1024;

/** Photos that anybody can open, by id. They stay after their product is deleted, since orders show them. */
export const tables = () => ({ productPhotos: new Set<string>() });

export const pages: Page[] = [
  {
    pattern: '/product-photos/{id}',
    answer: (_, db, { id = '' }) =>
      new Response(found(db.productPhotos.has(id) ? db.photos.get(id) : null), {
        // An SVG could contain a script.
        headers: { 'cache-control': 'max-age=86400', 'content-security-policy': 'sandbox' },
      }),
  },
];

export const pictureId = (product: Product, path: string) => fixedId(product.id + path);

export function attachPicture(db: Db, store: Store, productId: string, file: Blob) {
  const product = productOf(db, store, productId);
  if (product.pictures.length >= MOST) throw new Refusal(409, 'Takes no more photos');
  product.pictures.push(publish(db, file));
  return product;
}

/** `order` has to contain each of the product's pictures once. */
export function reorderPictures(db: Db, store: Store, productId: string, order: string[]) {
  const product = productOf(db, store, productId);
  const place = (path: string) => order.indexOf(pictureId(product, path));
  if (order.length !== product.pictures.length || product.pictures.some((path) => place(path) < 0))
    throw new Refusal(400, 'Not the pictures of this product');
  product.pictures.sort((one, other) => place(one) - place(other));
  return product;
}

export function detachPicture(db: Db, store: Store, id: string) {
  const product = found(productsOf(db, store).find((one) => one.pictures.some((path) => pictureId(one, path) === id)));
  product.pictures = product.pictures.filter((path) => pictureId(product, path) !== id);
}

export function photographVariant(db: Db, store: Store, variantId: string, file: Blob) {
  const { variant } = variantOf(db, store, variantId);
  variant.picture = publish(db, file);
  return variant;
}

/** Stores a photo at a public address. */
export function publish(db: Db, file: Blob) {
  if (file.size > HEAVIEST) throw refusal(413, 'file_size', 'file');
  const { file_object_id } = keepPhoto(db, file);
  db.productPhotos.add(file_object_id);
  return `/product-photos/${file_object_id}`;
}
