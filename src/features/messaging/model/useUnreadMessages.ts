import { useCountUnreadThreads } from '@/api/threads/threads';
import { useSession } from '@/core/session/SessionProvider';

export function useUnreadMessages() {
  const signedIn = useSession().status === 'signedIn';
  const { data } = useCountUnreadThreads({ query: { enabled: signedIn } });
  return signedIn && data ? data.messages : 0;
}
