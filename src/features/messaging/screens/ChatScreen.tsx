import { useTranslation } from '@/core/format/translation';
import { buys, keptInAPanel } from '@/core/session/roles';
import { useSession } from '@/core/session/SessionProvider';
import { useChat } from '@/features/messaging/model/useChat';
import { Conversation } from '@/features/messaging/parts/Conversation';
import type { NoticeLinks } from '@/features/messaging/parts/NoticeCard';
import { SubjectStrip } from '@/features/messaging/parts/SubjectStrip';
import { SupportGuide } from '@/features/messaging/parts/SupportGuide';
import { threadTitle } from '@/features/messaging/rules/threads';

type Props = NoticeLinks & {
  threadId: string;
  back?: string;
  onOpenProduct: (slug: string) => void;
  onOpenOrders: () => void;
  onOpenTerms: () => void;
};

/** A conversation with a store or with the support desk, for either side. */
export function ChatScreen({ threadId, back, onOpenProduct, onOpenOrders, onOpenTerms, ...links }: Props) {
  const { t } = useTranslation();
  const role = useSession().user?.role;
  const { record, history, sending, settle } = useChat(threadId);
  const thread = record.data;
  const guided = thread?.kind === 'support' && buys(role);

  return (
    <Conversation
      title={thread ? threadTitle(t, thread) : t('nav:messages')}
      back={back}
      record={record}
      history={history}
      head={
        thread?.subject && (
          <SubjectStrip
            subject={thread.subject}
            withStock={role === 'vendor'}
            onOpen={keptInAPanel(role) ? undefined : onOpenProduct}
          />
        )
      }
      opening={guided ? <SupportGuide onOpenOrders={onOpenOrders} onOpenTerms={onOpenTerms} /> : undefined}
      links={links}
      sending={thread?.erased ? undefined : sending}
      onSettle={thread?.awaiting ? settle : undefined}
    />
  );
}
