import {
  getListStoreThreadMessagesQueryKey,
  listStoreThreadMessages,
  settleStoreThread,
  useReadStoreThread,
} from '@/api/threads-admin/threads-admin';
import { keysUnder } from '@/core/keysUnder';
import { useHistory } from '@/features/messaging/model/useHistory';
import { useSettling } from '@/features/messaging/model/useSettling';

const movedByAStoreThread = keysUnder('/api/admin/store-threads');

/** A customer's question to a store, as the staff look on. */
export function useStoreChat(threadId: string) {
  const record = useReadStoreThread(threadId);
  const history = useHistory(threadId, listStoreThreadMessages, getListStoreThreadMessagesQueryKey(threadId));
  const settle = useSettling(history, () => settleStoreThread(threadId), movedByAStoreThread);
  return { record, history, settle };
}
