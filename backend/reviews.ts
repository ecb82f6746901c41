import type { PanelReview } from '../src/api/types/panelReview';
import { found, need, paged, type Handlers } from './handler';

export const tables = () => ({ reviews: new Map<string, PanelReview>() });

export const handlers: Handlers = {
  listAdminReviews({ db, query, user }) {
    need(user, 'reviews.moderate');
    const { hidden = null } = query;
    return paged(
      [...db.reviews.values()].filter(({ hidden_at }) => hidden === null || hidden === (hidden_at !== null)),
      query,
    );
  },
  setAdminReviewVisibility({ db, path, body, user }) {
    need(user, 'reviews.moderate');
    const review = found(db.reviews.get(path.review_id));
    review.hidden_at = body.hidden ? db.clock.text() : null;
    return review;
  },
};
