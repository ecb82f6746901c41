import { queriesUnder } from '@/core/server/queriesUnder';

/** The queries to refetch after a change of an order, a claim, a review or a suborder. */
export const orderQueries = queriesUnder('/api/orders');
export const adminOrderQueries = queriesUnder('/api/admin/orders', '/api/admin/store-cancellations');
export const claimQueries = queriesUnder('/api/returns', '/api/admin/returns');
export const reviewQueries = queriesUnder('/api/reviews', '/api/products', '/api/admin/reviews');
export const suborderQueries = queriesUnder('/api/vendor/suborders', '/api/vendor/today');
