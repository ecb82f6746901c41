import { useCountUnreadSupport } from '@/api/threads-admin/threads-admin';
import { useSession } from '@/core/session/SessionProvider';

/** The number of messages that the support desk hasn't read; 0 for accounts that don't belong to the desk. */
export function useWaitingSupport() {
  const reads = useSession().can('support.read');
  const { data } = useCountUnreadSupport({ query: { enabled: reads } });
  return reads && data ? data.messages : 0;
}
