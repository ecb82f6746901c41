import { reportClientFailure } from '@/api/client-failures/client-failures';
import {
  reportClientFailureBodyPathMax,
  reportClientFailureBodyReasonMax,
} from '@/api/client-failures/client-failures.zod';
import type { ClientPlatform } from '@/api/types/clientPlatform';
import type { UnreachedRequest } from '@/core/transport';

const ONCE_IN = 60_000;

/** Tells the server of requests that never reached it, once a minute for each. */
export function reportUnreached(platform: ClientPlatform) {
  const reported = new Map<string, number>();

  return ({ method, url, reason }: UnreachedRequest) => {
    const request = `${method} ${url}`;
    if (Date.now() - (reported.get(request) ?? -ONCE_IN) < ONCE_IN) return;
    reported.set(request, Date.now());
    reportClientFailure({
      method,
      path: url.slice(0, reportClientFailureBodyPathMax),
      reason: reason.slice(0, reportClientFailureBodyReasonMax),
      platform,
    }).catch(() => null); // it has been reported like any other request
  };
}
