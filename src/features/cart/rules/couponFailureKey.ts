import { apiStatus } from '@/core/server/failure';

/** If the server couldn't check the coupon, the text doesn't say that it doesn't exist. */
export function couponFailureKey(failure: unknown) {
  const status = apiStatus(failure);
  if (status === null) return 'state.offline';
  return status === 429 || status >= 500 ? 'state.degraded' : 'cart:couponInvalid';
}
