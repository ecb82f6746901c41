import MessagesSquare from 'lucide-react-native/icons/messages-square';

import { useTranslation } from '@/core/format/translation';
import { VStack } from '@/design/VStack';
import { SIDES, useStoreChats } from '@/features/admin/support/model/useStoreChats';
import { byStore } from '@/features/admin/support/rules/desks';
import { StoreGroup } from '@/features/cart/parts/StoreGroup';
import { ThreadRow } from '@/features/messaging/parts/ThreadRow';
import { accountName } from '@/features/messaging/rules/threads';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { ChipRow } from '@/ui/choices/ChipRow';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { SearchField } from '@/ui/fields/SearchField';
import { SelectField } from '@/ui/fields/SelectField';
import { ListBody } from '@/ui/lists/ListBody';

/** Customers' questions to the stores, grouped by store: those that wait for an answer, and the answered ones. */
export function AdminStoreChatsScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (threadId: string) => void }) {
  const { t } = useTranslation();
  const { list, search, searchFor, page, setPage, side, chooseSide, stores, storeId, chooseStore, clear } =
    useStoreChats();
  const segments = SIDES.map((key) => ({ key, label: t(`support:side.${key}`) }));

  const filters = (
    <VStack className="gap-sm">
      <SearchField value={search} onChange={searchFor} placeholder={t('messages:search')} />
      <SegmentedControl segments={segments} active={side} onSelect={chooseSide} />
      <ChipRow>
        <SelectField
          searchable
          trigger="chip"
          label={t('store:all')}
          value={storeId}
          options={stores}
          onChange={chooseStore}
        />
      </ChipRow>
    </VStack>
  );

  return (
    <Screen {...place} title={t('admin:nav.storeChats')} subHeader={filters} measure="reading" topOn={page}>
      <ListBody
        list={list}
        items={list.data && byStore(list.data.items).flatMap(({ threads }) => threads)}
        keyOf={({ thread_id }) => thread_id}
        pages={list.data}
        setPage={setPage}
        search={search}
        filtered={storeId !== ''}
        onClear={clear}
        failed={t('messages:failed')}
        empty={{ icon: MessagesSquare, title: t('messages:none') }}
      >
        {(items) =>
          byStore(items).map(({ id, name, threads }) => (
            <StoreGroup key={id} name={accountName(t, name)}>
              {threads.map((thread) => (
                <ThreadRow
                  key={thread.thread_id}
                  thread={thread}
                  title={accountName(t, thread.customer_name, thread.erased)}
                  caption={thread.subject?.product_name ?? accountName(t, name)}
                  onOpen={onOpen}
                  last={thread === threads.at(-1)}
                />
              ))}
            </StoreGroup>
          ))
        }
      </ListBody>
    </Screen>
  );
}
