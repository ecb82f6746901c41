import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { useSupportChat } from '@/features/admin/support/model/useSupportChat';
import { ChatTitle } from '@/features/admin/support/parts/ChatTitle';
import { OrderContext } from '@/features/admin/support/parts/OrderContext';
import { roleLabel } from '@/features/admin/support/rules/desks';
import { Conversation } from '@/features/messaging/parts/Conversation';
import { accountName } from '@/features/messaging/rules/threads';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';

type Props = { threadId: string; back?: string; onOpenOrder: (orderId: string) => void };

/** A conversation with support, below the order that it is about. */
export function AdminSupportThreadScreen({ threadId, back, onOpenOrder }: Props) {
  const { t } = useTranslation();
  const { can } = useSession();
  const { record, history, order, sending } = useSupportChat(threadId);
  const thread = record.data;
  const title = thread && (
    <ChatTitle name={accountName(t, thread.title, thread.erased)} caption={roleLabel(t, thread.role)} />
  );

  return (
    <Conversation
      title={title ?? t('support:title')}
      back={back}
      record={record}
      history={history}
      head={<OrderContext order={order} onOpen={can('orders.read') ? onOpenOrder : undefined} />}
      sending={can(ADMIN_ACTIONS.answerSupport) && !thread?.erased ? sending : undefined}
    />
  );
}
