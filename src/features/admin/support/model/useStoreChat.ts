import {
  getListStoreThreadMessagesQueryKey,
  listStoreThreadMessages,
  settleStoreThread,
  useReadStoreThread,
} from '@/api/threads-admin/threads-admin';
import { queriesUnder } from '@/core/server/queriesUnder';
import { useHistory } from '@/features/messaging/model/useHistory';
import { useSettling } from '@/features/messaging/model/useSettling';

const storeThreadQueries = queriesUnder('/api/admin/store-threads');

/** A conversation between a customer and a store, which staff read and can mark as needing no answer. */
export function useStoreChat(threadId: string) {
  const record = useReadStoreThread(threadId);
  const history = useHistory(threadId, listStoreThreadMessages, getListStoreThreadMessagesQueryKey(threadId));
  const settle = useSettling(history, () => settleStoreThread(threadId), storeThreadQueries);
  return { record, history, settle };
}
