import { useQueryClient } from '@tanstack/react-query';

import {
  getListSupportMessagesQueryKey,
  listSupportMessages,
  useAnswerSupportThread,
  useMarkSupportThreadRead,
  useReadSupportContext,
  useReadSupportThread,
} from '@/api/threads-admin/threads-admin';
import { applySignal, entityQueries } from '@/core/server/realtimeQueries';
import { useHistory } from '@/features/messaging/model/useHistory';
import { useReadMark } from '@/features/messaging/model/useReadMark';
import { useSending } from '@/features/messaging/model/useSending';

/** A conversation with support, and the order that it is about. */
export function useSupportChat(threadId: string) {
  const cache = useQueryClient();
  const record = useReadSupportThread(threadId);
  const history = useHistory(threadId, listSupportMessages, getListSupportMessagesQueryKey(threadId));
  const order = useReadSupportContext(threadId);
  const { mutateAsync: post } = useAnswerSupportThread();
  const { mutateAsync: mark } = useMarkSupportThreadRead();

  const refreshRecord = () => applySignal(cache, { entity: 'support', id: threadId });

  useReadMark(history.messages && record.data, () => mark({ threadId }).then(refreshRecord));
  const sending = useSending(
    threadId,
    history,
    (body) => post({ threadId, data: { body } }),
    entityQueries(threadId, 'support_message', 'support'),
  );
  return { record, history, order, sending };
}
