import { useQueryClient } from '@tanstack/react-query';

import {
  getListMessagesQueryKey,
  listMessages,
  settleThread,
  useMarkThreadRead,
  useReadThread,
  useSendMessage,
} from '@/api/threads/threads';
import { applySignal, keysMovedBy } from '@/core/realtimeReads';
import { useHistory } from '@/features/messaging/model/useHistory';
import { useReadMark } from '@/features/messaging/model/useReadMark';
import { useSending } from '@/features/messaging/model/useSending';
import { movedByAThread } from '@/features/messaging/rules/threads';
import { useChange } from '@/ui/model/useChange';

/** A conversation as one of its two sides has it. */
export function useChat(threadId: string) {
  const cache = useQueryClient();
  const record = useReadThread(threadId);
  const history = useHistory(threadId, listMessages, getListMessagesQueryKey(threadId));
  const { mutateAsync: post } = useSendMessage();
  const change = useChange(movedByAThread);
  const { mutateAsync: mark } = useMarkThreadRead();

  const refreshRecord = () => applySignal(cache, { entity: 'thread', id: threadId });

  useReadMark(history.lines && record.data, () => mark({ threadId }).then(refreshRecord));
  const settle = () =>
    change({
      what: 'settle',
      // A line that has just come is shown first: it may well need an answer.
      send: async () => (await history.endsAsShown()) && settleThread(threadId),
      arrived: 'again',
    });
  const sending = useSending(
    threadId,
    history,
    (body) => post({ threadId, data: { body } }),
    keysMovedBy(threadId, 'message', 'thread'),
  );
  return { record, history, sending, settle };
}
