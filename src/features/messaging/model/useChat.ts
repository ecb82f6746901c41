import { useQueryClient } from '@tanstack/react-query';

import {
  getListMessagesQueryKey,
  listMessages,
  settleThread,
  useMarkThreadRead,
  useReadThread,
  useSendMessage,
} from '@/api/threads/threads';
import { applySignal, entityQueries } from '@/core/server/realtimeQueries';
import { useHistory } from '@/features/messaging/model/useHistory';
import { useReadMark } from '@/features/messaging/model/useReadMark';
import { useSending } from '@/features/messaging/model/useSending';
import { useSettling } from '@/features/messaging/model/useSettling';
import { threadQueries } from '@/features/messaging/rules/threads';

/** A conversation in which the signed-in user asks or answers. */
export function useChat(threadId: string) {
  const cache = useQueryClient();
  const record = useReadThread(threadId);
  const history = useHistory(threadId, listMessages, getListMessagesQueryKey(threadId));
  const { mutateAsync: post } = useSendMessage();
  const { mutateAsync: mark } = useMarkThreadRead();

  const refreshRecord = () => applySignal(cache, { entity: 'thread', id: threadId });

  useReadMark(history.messages && record.data, () => mark({ threadId }).then(refreshRecord));
  const settle = useSettling(history, () => settleThread(threadId), threadQueries);
  const sending = useSending(
    threadId,
    history,
    (body) => post({ threadId, data: { body } }),
    entityQueries(threadId, 'message', 'thread'),
  );
  return { record, history, sending, settle };
}
