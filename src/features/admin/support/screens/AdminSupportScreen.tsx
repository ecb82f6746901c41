import { keepPreviousData } from '@tanstack/react-query';
import LifeBuoy from 'lucide-react-native/icons/life-buoy';

import { useListSupportThreads } from '@/api/threads-admin/threads-admin';
import { useTranslation } from '@/core/format/translation';
import { useListFilters } from '@/core/listFilters';
import { RowGroup } from '@/design/rows/RowGroup';
import { roleLabel } from '@/features/admin/support/rules/desks';
import { ThreadRow } from '@/features/messaging/parts/ThreadRow';
import { accountName } from '@/features/messaging/rules/threads';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { SearchField } from '@/ui/fields/SearchField';
import { ListBody } from '@/ui/lists/ListBody';

/** All conversations with support. */
export function AdminSupportScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (threadId: string) => void }) {
  const { t } = useTranslation();
  const { search, params, searchFor, setPage } = useListFilters();
  const list = useListSupportThreads(params, { query: { placeholderData: keepPreviousData } });

  return (
    <Screen
      {...place}
      title={t('support:title')}
      subHeader={<SearchField value={search} onChange={searchFor} placeholder={t('support:search')} />}
      measure="reading"
      topOn={params.page}
    >
      <ListBody
        list={list}
        items={list.data?.items}
        pages={list.data}
        setPage={setPage}
        search={search}
        onClear={() => searchFor('')}
        failed={t('messages:failed')}
        empty={{ icon: LifeBuoy, title: t('support:emptyTitle') }}
      >
        {(threads) => (
          <RowGroup>
            {threads.map((thread) => (
              <ThreadRow
                key={thread.thread_id}
                thread={thread}
                title={accountName(t, thread.title, thread.erased)}
                caption={roleLabel(t, thread.role)}
                onOpen={onOpen}
              />
            ))}
          </RowGroup>
        )}
      </ListBody>
    </Screen>
  );
}
