import { useInfiniteQuery } from '@tanstack/react-query';

import type { listMessages } from '@/api/threads/threads';
import type { ThreadMessage } from '@/api/types/threadMessage';
import { messagesOf, olderThan } from '@/features/messaging/rules/history';

export type History = ReturnType<typeof useHistory>;

/** A thread's messages, loaded backwards page by page. `key` is the query key of `fetchPage`, so that signals invalidate them. */
export function useHistory(threadId: string, fetchPage: typeof listMessages, key: readonly unknown[]) {
  const { data, isFetching, isLoadingError, isFetchNextPageError, hasNextPage, fetchNextPage, refetch } =
    useInfiniteQuery({
      queryKey: [...key, 'history'],
      queryFn: ({ pageParam: before, signal }) => fetchPage(threadId, before ? { before } : {}, signal),
      initialPageParam: '',
      getNextPageParam: olderThan,
      select: ({ pages }) => messagesOf(pages),
    });

  return {
    messages: data,
    complete: !hasNextPage,
    unreachable: isLoadingError,
    olderFailed: isFetchNextPageError && !isFetching,
    canLoadOlder: hasNextPage && !isFetching && !isFetchNextPageError,
    // By default it would cancel a refetch that a signal has started.
    loadOlder: () => void fetchNextPage({ cancelRefetch: false }),
    retry: refetch,
    /** Bypasses the cache, since closing the page would cancel its request. */
    fetchLatest: async () => messagesOf([await fetchPage(threadId, {})]),
    /** Refetches, and resolves to whether the last message is still the same. */
    hasNothingNew: async () => lastOf((await refetch({ throwOnError: true })).data) === lastOf(data),
  };
}

const lastOf = (messages?: ThreadMessage[]) => messages?.at(-1)?.message_id;
