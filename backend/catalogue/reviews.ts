/*
 * Serves a product's reviews page by page and sums up its stars. Both handlers look the product up
 * through `found` and then read from `shownOf`, so the list, the average and the shares rest on
 * the same reviews. Reviews in the db that carry `hidden_at` drop out there, before paging and
 * counting.
 */
import type { ProductReview } from '../../src/api/types/productReview';
import type { Db } from '../db';
import { found, paged, type Handlers } from '../handler';
import { photosOf } from '../reviews';
import type { Product } from './products';

export const handlers: Handlers = {
  listProductReviews({ db, path, query, headers }) {
    // Paging comes first, so photos are worked out just for the reviews on the asked page.
    const { items, ...page } = paged(shownOf(db, found(db.products.get(path.product_id))), query);
    return { ...page, items: items.map((review) => ({ ...review, photos: photosOf(headers, review) })) };
  },

  readProductStars({ db, path }) {
    const stars = starsOf(db, found(db.products.get(path.product_id)));
    return {
      average: averageOf(stars),
      total: stars.length,
      shares: [5, 4, 3, 2, 1].map((star) => {
        const count = stars.filter((one) => one === star).length;
        // Not rounded: one review of three gives 33.33 and so on. Without the check, a product
        // with no reviews would get 0 / 0, which is NaN.
        return { stars: star, count, percent: stars.length ? (100 * count) / stars.length : 0 };
      }),
    };
  },
};

/**
 * Keeps one decimal by rounding ten times the mean: 5, 4 and 4 give 4.333, then 43, then 4.3. With
 * no stars it is null, not 0, so "no reviews" can't be read as a bad score.
 */
export const averageOf = (stars: number[]) =>
  stars.length ? Math.round((stars.reduce((sum, one) => sum + one, 0) / stars.length) * 10) / 10 : null;

export const starsOf = (db: Db, product: Product) => shownOf(db, product).map(({ rating }) => rating);

function shownOf(db: Db, product: Product): ProductReview[] {
  // Picks the fields by name, so whatever else a stored review holds, such as `product_id` or
  // `hidden_at`, stays out of the answer.
  const since = [...db.reviews.values()]
    .filter((review) => review.product_id === product.id && !review.hidden_at)
    .map(({ review_id, customer_name, rating, comment, photos, created_at }) => ({
      review_id,
      customer_name,
      rating,
      comment,
      photos,
      created_at,
    }));
  // Stored reviews are turned round and go ahead of the product's own, so the last one in
  // `db.reviews` opens the list.
  return [...since.toReversed(), ...product.reviews];
}
