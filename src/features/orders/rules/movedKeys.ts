import { keysUnder } from '@/core/keysUnder';

/** The cached reads that each change makes stale. */
export const movedByAnOrder = keysUnder('/api/orders');
export const movedByAClaim = keysUnder('/api/returns', '/api/admin/returns');
export const movedByAReview = keysUnder('/api/reviews', '/api/products', '/api/admin/reviews');
export const movedByASuborder = keysUnder('/api/vendor/suborders', '/api/vendor/today');
