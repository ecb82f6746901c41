import { useCountUnreadSupport } from '@/api/threads-admin/threads-admin';
import { useSession } from '@/core/session/SessionProvider';

/** How many messages the support desk hasn't read; 0 for accounts that aren't part of it. */
export function useWaitingSupport() {
  const reads = useSession().can('support.read');
  const { data } = useCountUnreadSupport({ query: { enabled: reads } });
  return reads && data ? data.messages : 0;
}
