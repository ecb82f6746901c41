import { useInfiniteQuery } from '@tanstack/react-query';

import type { listMessages } from '@/api/threads/threads';
import type { ThreadMessage } from '@/api/types/threadMessage';
import { linesOf, olderThan } from '@/features/messaging/rules/history';

export type History = ReturnType<typeof useHistory>;

/** A thread's lines, read backwards page by page; `key` is the fetcher's own, so that signals reach them. */
export function useHistory(threadId: string, fetchPage: typeof listMessages, key: readonly unknown[]) {
  const { data, isFetching, isLoadingError, isFetchNextPageError, hasNextPage, fetchNextPage, refetch } =
    useInfiniteQuery({
      queryKey: [...key, 'history'],
      queryFn: ({ pageParam: before, signal }) => fetchPage(threadId, before ? { before } : {}, signal),
      initialPageParam: '',
      getNextPageParam: olderThan,
      select: ({ pages }) => linesOf(pages),
    });

  return {
    lines: data,
    whole: !hasNextPage,
    unreachable: isLoadingError,
    olderFailed: isFetchNextPageError && !isFetching,
    wantsOlder: hasNextPage && !isFetching && !isFetchNextPageError,
    // Left to itself it would cancel the read that a signal has begun.
    readOlder: () => void fetchNextPage({ cancelRefetch: false }),
    retry: refetch,
    /** For whoever may leave the page meanwhile, which ends its own reads with the lines held before. */
    readLatest: async () => linesOf([await fetchPage(threadId, {})]),
    /** Reads again, and tells whether the last line is still the one that was on view. */
    endsAsShown: async () => lastOf((await refetch({ throwOnError: true })).data) === lastOf(data),
  };
}

const lastOf = (lines?: ThreadMessage[]) => lines?.at(-1)?.message_id;
