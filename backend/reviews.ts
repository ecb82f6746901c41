import { randomUUID } from 'node:crypto';

import type { OrderReview } from '../src/api/types/orderReview';
import type { PanelReview } from '../src/api/types/panelReview';
import type { ProductReview } from '../src/api/types/productReview';
import type { ReviewFields } from '../src/api/types/reviewFields';
import type { ReviewPhoto } from '../src/api/types/reviewPhoto';
import { addressOf } from './addressOf';
import type { Product } from './catalogue/products';
import type { Db } from './db';
import { found, need, paged, Refusal, type Handlers, type Page } from './handler';
import { ordersOf, ownOrder, type Part } from './orders/order';
import type { User } from './people';
import { keepPhoto } from './photos';
import { signalProgress } from './rewards/signals';

export const tables = () => ({
  reviews: new Map<string, PanelReview>(),
  /** The id of the review by order item. */
  itemReviews: new Map<string, string>(),
});

export const handlers: Handlers = {
  leaveReview: ({ db, user, body, headers }) => authorView(db, headers, body.order_item_id, addReview(db, user, body)),
  addReviewPhoto({ db, user, path, body, headers }) {
    const review = found(reviewsBy(db, user).find(({ review_id }) => review_id === path.review_id));
    if (review.photos.length >= db.shop.review_photos) throw new Refusal(409, 'Takes no more photos');
    const { file_object_id } = keepPhoto(db, body.file);
    const url = `/review-photos/${file_object_id}`;
    review.photos.push({ file_object_id, url, card_url: url });
    return photosOf(headers, review).at(-1)!;
  },
  listMyOrderReviews: ({ db, user, path, headers }) =>
    itemsOf(ownOrder(db, user, path.order_id).parts).flatMap(({ id }) => {
      const review = db.reviews.get(db.itemReviews.get(id) ?? '');
      return review ? authorView(db, headers, id, review) : [];
    }),

  listProductReviews({ db, path, query, headers }) {
    const { items, ...page } = paged(visibleReviews(db, found(db.products.get(path.product_id))), query);
    return { ...page, items: items.map((review) => publicView(headers, review)) };
  },
  readProductStars({ db, path }) {
    const stars = starsOf(db, found(db.products.get(path.product_id)));
    return {
      average: averageOf(stars),
      total: stars.length,
      shares: [5, 4, 3, 2, 1].map((star) => {
        const count = stars.filter((one) => one === star).length;
        return { stars: star, count, percent: stars.length ? (100 * count) / stars.length : 0 };
      }),
    };
  },

  listAdminReviews({ db, query, user, headers }) {
    need(user, 'reviews.moderate');
    const { hidden = null } = query;
    const { items, ...page } = paged(
      allReviews(db).filter(({ review }) => hidden === null || hidden === (review.hidden_at !== null)),
      query,
    );
    return { ...page, items: items.map((one) => staffView(headers, one)) };
  },
  setAdminReviewVisibility({ db, path, body, user, headers }) {
    need(user, 'reviews.moderate');
    const one = found(allReviews(db).find(({ review }) => review.review_id === path.review_id));
    one.review.hidden_at = body.hidden ? db.clock.text() : null;
    return staffView(headers, one);
  },
};

export const pages: Page[] = [
  {
    pattern: '/review-photos/{id}',
    answer(_, db, { id = '' }) {
      const photos = [...db.reviews.values()].flatMap((review) => review.photos);
      found(photos.find(({ file_object_id }) => file_object_id === id));
      return new Response(found(db.photos.get(id)));
    },
  },
];

export function addReview(db: Db, user: User, { order_item_id, rating, comment = null }: ReviewFields) {
  const received = ordersOf(db, user).flatMap(({ parts }) => parts.filter(({ status }) => status === 'delivered'));
  const item = found(itemsOf(received).find(({ id }) => id === order_item_id));
  if (db.itemReviews.has(order_item_id)) throw new Refusal(409, 'Reviewed already');
  const review: PanelReview = {
    review_id: randomUUID(),
    product_id: item.product_id,
    product_name: item.product_name,
    product_slug: item.product_slug,
    customer_name: user.full_name,
    rating,
    comment,
    photos: [],
    hidden_at: null,
    created_at: db.clock.text(),
  };
  db.reviews.set(review.review_id, review);
  db.itemReviews.set(order_item_id, review.review_id);
  signalProgress(db, user.id);
  return review;
}

export const averageOf = (stars: number[]) =>
  stars.length ? Math.round((stars.reduce((sum, one) => sum + one, 0) / stars.length) * 10) / 10 : null;

export const starsOf = (db: Db, product: Product) => visibleReviews(db, product).map(({ rating }) => rating);

function visibleReviews(db: Db, product: Product) {
  const since = [...db.reviews.values()].filter(({ product_id }) => product_id === product.id);
  return [...since.toReversed(), ...product.reviews].filter(({ hidden_at }) => !hidden_at);
}

/** All reviews with their products, the latest first. */
function allReviews(db: Db) {
  const since = [...db.reviews.values()].map((review) => ({ review, about: review }));
  const earlier = [...db.products.values()].flatMap(({ id, name, slug, reviews }) =>
    reviews.map((review) => ({ review, about: { product_id: id, product_name: name, product_slug: slug } })),
  );
  return [...since, ...earlier].sort((a, b) => Date.parse(b.review.created_at) - Date.parse(a.review.created_at));
}

const staffView = (headers: Headers, { review, about }: ReturnType<typeof allReviews>[number]): PanelReview => ({
  ...about,
  ...review,
  photos: photosOf(headers, review),
});

const publicView = (headers: Headers, review: ProductReview): ProductReview => ({
  review_id: review.review_id,
  customer_name: review.customer_name,
  rating: review.rating,
  comment: review.comment,
  photos: photosOf(headers, review),
  created_at: review.created_at,
});

const itemsOf = (parts: Part[]) => parts.flatMap(({ items }) => items);

export const reviewsBy = (db: Db, user: User) =>
  itemsOf(ordersOf(db, user).flatMap(({ parts }) => parts)).flatMap(
    ({ id }) => db.reviews.get(db.itemReviews.get(id) ?? '') ?? [],
  );

/** Stored addresses have no host, since callers reach this backend under different names. */
const photosOf = (headers: Headers, { photos }: { photos: ReviewPhoto[] }) =>
  photos.map((photo) => ({
    ...photo,
    url: addressOf(headers, photo.url),
    card_url: addressOf(headers, photo.card_url),
  }));

const authorView = (db: Db, headers: Headers, order_item_id: string, review: PanelReview): OrderReview => ({
  order_item_id,
  review_id: review.review_id,
  rating: review.rating,
  comment: review.comment,
  photos: photosOf(headers, review),
  takes_photos: review.photos.length < db.shop.review_photos,
  created_at: review.created_at,
});
