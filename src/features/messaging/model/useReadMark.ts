import { useMutation } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';

import type { ChatThread } from '@/api/types/chatThread';
import { useIsFocused } from '@/core/router';
import { useAwake } from '@/design/live/useAwake';

type Thread = Pick<ChatThread, 'unread' | 'last_message_at'>;

/** Marks a thread as read, once for each new message, while its page is focused. After a failure, coming back retries. */
export function useReadMark(thread: Thread | undefined, mark: () => Promise<unknown>) {
  const inFront = useIsFocused();
  const awake = useAwake();
  const { mutate, isPending, isError } = useMutation({ mutationFn: mark });
  const marked = useRef<string | null>(null);
  const news = thread?.unread ? `${thread.unread} ${thread.last_message_at}` : null;
  const seen = inFront && awake;

  useEffect(() => {
    if (!seen && isError) marked.current = null;
    // An identical request in flight would be shared, and leave the newer message unread.
    if (!seen || !news || isPending || marked.current === news) return;
    marked.current = news;
    mutate();
  }, [seen, news, isPending, isError, mutate]);
}
