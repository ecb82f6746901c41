import {
  getListStoreThreadMessagesQueryKey,
  listStoreThreadMessages,
  settleStoreThread,
  useReadStoreThread,
} from '@/api/threads-admin/threads-admin';
import { keysUnder } from '@/core/keysUnder';
import { useHistory } from '@/features/messaging/model/useHistory';
import { useChange } from '@/ui/model/useChange';

const movedByAStoreThread = keysUnder('/api/admin/store-threads');

/** A customer's question to a store, as the staff look on. */
export function useStoreChat(threadId: string) {
  const record = useReadStoreThread(threadId);
  const history = useHistory(threadId, listStoreThreadMessages, getListStoreThreadMessagesQueryKey(threadId));
  const change = useChange(movedByAStoreThread);

  const settle = () =>
    change({
      what: 'settle',
      // A line that has just come is shown first: it may well need an answer.
      send: async () => (await history.endsAsShown()) && settleStoreThread(threadId),
      arrived: 'again',
    });
  return { record, history, settle };
}
