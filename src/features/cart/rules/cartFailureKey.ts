/*
 * Status 409 gets its own text; all other failures share one.
 */
import { apiStatus } from '@/core/server/failure';

export const cartFailureKey = (failure: unknown) => (apiStatus(failure) === 409 ? 'cart:tooMany' : 'cart:failed');
