import { useQueryClient } from '@tanstack/react-query';

import {
  getListStoreThreadMessagesQueryKey,
  listStoreThreadMessages,
  useReadStoreThread,
  useSettleStoreThread,
} from '@/api/threads-admin/threads-admin';
import { applySignal } from '@/core/entityKeys';
import { useHistory } from '@/features/messaging/model/useHistory';

/** A customer's question to a store, as the staff look on. */
export function useStoreChat(threadId: string) {
  const cache = useQueryClient();
  const record = useReadStoreThread(threadId);
  const history = useHistory(threadId, listStoreThreadMessages, getListStoreThreadMessagesQueryKey(threadId));
  const { mutateAsync } = useSettleStoreThread();

  const settle = async () => {
    await mutateAsync({ threadId });
    applySignal(cache, { entity: 'store_thread', id: threadId });
  };
  return { record, history, settle };
}
