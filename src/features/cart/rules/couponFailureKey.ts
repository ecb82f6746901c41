import { apiStatus } from '@/core/server/failure';

/** A coupon that couldn't be checked may well exist. */
export function couponFailureKey(failure: unknown) {
  const status = apiStatus(failure);
  if (status === null) return 'state.offline';
  return status === 429 || status >= 500 ? 'state.degraded' : 'cart:couponInvalid';
}
