import { apiStatus } from '@/core/failure';

export const cartFailureKey = (failure: unknown) => (apiStatus(failure) === 409 ? 'cart:tooMany' : 'cart:failed');
