import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { useSession } from '@/core/session/SessionProvider';
import { useStoreChat } from '@/features/admin/support/model/useStoreChat';
import { ChatTitle } from '@/features/admin/support/parts/ChatTitle';
import { Conversation } from '@/features/messaging/parts/Conversation';
import { accountName } from '@/features/messaging/rules/threads';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';

/** A conversation between a customer and a store, read-only for staff. */
export function AdminStoreChatScreen({ threadId, back }: { threadId: string; back?: string }) {
  const { t } = useTranslation();
  const { can } = useSession();
  const { record, history, settle } = useStoreChat(threadId);
  const thread = record.data;
  const title = thread && (
    <ChatTitle
      name={accountName(t, thread.customer_name, thread.erased)}
      caption={joined(accountName(t, thread.vendor_name), thread.subject?.product_name)}
    />
  );

  return (
    <Conversation
      title={title ?? t('admin:nav.storeChats')}
      back={back}
      record={record}
      history={history}
      onSettle={thread?.waiting && can(ADMIN_ACTIONS.answerSupport) ? settle : undefined}
    />
  );
}
