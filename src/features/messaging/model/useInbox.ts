import { keepPreviousData } from '@tanstack/react-query';

import { useCountUnreadThreads, useListThreads } from '@/api/threads/threads';
import { useListFilters } from '@/core/listFilters';
import { useSession } from '@/core/session/SessionProvider';

export type Inbox = ReturnType<typeof useInbox>;

export function useInbox() {
  const enabled = useSession().status === 'signedIn';
  const { search, params, searchFor, filterBy, setPage } = useListFilters<'unread'>();
  const { status, ...paging } = params;
  const onlyUnread = status === 'unread';
  const list = useListThreads(
    { ...paging, ...(onlyUnread && { unread: true }) },
    { query: { enabled, placeholderData: keepPreviousData } },
  );
  const tally = useCountUnreadThreads({ query: { enabled } });

  return {
    list,
    search,
    searchFor,
    page: paging.page,
    setPage,
    onlyUnread,
    unreadThreads: tally.data?.threads,
    toggleUnread: () => filterBy(onlyUnread ? '' : 'unread'),
    clear: () => {
      searchFor('');
      filterBy('');
    },
  };
}
