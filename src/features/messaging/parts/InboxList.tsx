/*
 * Shows a filter for unread threads above the list of conversations. The paging, search and filter
 * state all come from `inbox`; this component holds none and passes the setters on to Chip and
 * ListBody. The role of the user decides two things: whether the button for technical help
 * appears, and which hint an empty list gives. Opening a row and asking for help both lead to the
 * caller's `onOpen`.
 */
import LifeBuoy from 'lucide-react-native/icons/life-buoy';
import MessageCircle from 'lucide-react-native/icons/message-circle';

import { useTranslation } from '@/core/format/translation';
import { buys } from '@/core/session/roles';
import { useSession } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import type { Inbox } from '@/features/messaging/model/useInbox';
import { useTechnicalHelp } from '@/features/messaging/model/useTechnicalHelp';
import { ThreadRow } from '@/features/messaging/parts/ThreadRow';
import { threadCaption, threadTitle } from '@/features/messaging/rules/threads';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { Chip } from '@/ui/choices/Chip';
import { ListBody } from '@/ui/lists/ListBody';

type Props = { inbox: Inbox; onOpen: (threadId: string) => void; onBrowse?: () => void };

/** The signed-in user's conversations. */
export function InboxList({ inbox, onOpen, onBrowse }: Props) {
  const { t } = useTranslation();
  // Undefined while nobody is signed in, so the checks below must cope with a missing role.
  const role = useSession().user?.role;
  // Gets the same callback as the rows, so a help thread opens the way any other conversation
  // does.
  const askForHelp = useTechnicalHelp(onOpen);
  const { list, onlyUnread } = inbox;
  // Buyers get a hint with a button to browse, and vendors get a hint without one. For other roles
  // this is false, and spreading false into `empty` adds nothing, which leaves just the icon and
  // the title.
  const hint = buys(role)
    ? { description: t('messages:emptyHint'), actionLabel: t('cart:browse'), onAction: onBrowse }
    : role === 'vendor' && { description: t('messages:vendorHint') };

  // The unread filter is also handed to ListBody as `filtered`, along with `clear`, so that an
  // empty result of the filter can be told from an empty inbox.
  return (
    <VStack className="gap-lg pt-xs">
      <HStack className="flex-wrap items-center justify-between gap-sm">
        <Chip
          label={t('messages:unread')}
          count={inbox.unreadThreads}
          selected={onlyUnread}
          onPress={inbox.toggleUnread}
        />
        {!buys(role) && (
          <ActionButton
            size="sm"
            tone="secondary"
            icon={LifeBuoy}
            label={t('support:help.action')}
            onPress={askForHelp}
          />
        )}
      </HStack>
      <ListBody
        list={list}
        items={list.data?.items}
        pages={list.data}
        setPage={inbox.setPage}
        search={inbox.search}
        filtered={onlyUnread}
        onClear={inbox.clear}
        failed={t('messages:failed')}
        empty={{ icon: MessageCircle, title: t('messages:emptyTitle'), ...hint }}
      >
        {(threads) => (
          <RowGroup>
            {threads.map((thread) => (
              <ThreadRow
                key={thread.thread_id}
                thread={thread}
                title={threadTitle(t, thread)}
                caption={threadCaption(t, thread)}
                badge={thread.awaiting && <StatusBadge tone="warning" variant="soft" label={t('messages:awaiting')} />}
                onOpen={onOpen}
              />
            ))}
          </RowGroup>
        )}
      </ListBody>
    </VStack>
  );
}
