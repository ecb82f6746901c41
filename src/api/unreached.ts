import { reportClientFailure } from '@/api/client-failures/client-failures';
import type { ClientPlatform } from '@/api/types/clientPlatform';
import type { UnreachedRequest } from '@/core/server/transport';

const ONCE_IN = 60_000;
/** The same limits as in the generated schema, whose import would add zod to the first page. */
const LONGEST_PATH = 200;
const LONGEST_REASON = 300;

/** Reports requests that got no answer to the server, each at most once a minute. */
export function reportUnreached(platform: ClientPlatform) {
  const reported = new Map<string, number>();

  return ({ method, url, reason }: UnreachedRequest) => {
    const request = `${method} ${url}`;
    if (Date.now() - (reported.get(request) ?? -ONCE_IN) < ONCE_IN) return;
    reported.set(request, Date.now());
    reportClientFailure({
      method,
      path: url.slice(0, LONGEST_PATH),
      reason: reason.slice(0, LONGEST_REASON),
      platform,
    }).catch(() => null); // if the report itself fails, it is reported like any other request
  };
}
