import { createAccountStore } from '@/core/storage/accountStore';
import { useStoreSelector } from '@/core/storage/createStore';
import type { OutgoingMessage } from '@/features/messaging/rules/history';

/** What the user has written in a conversation. It is kept when the page closes, until the account signs out. */
type Outbox = {
  draft: string;
  /** Messages that wait to be sent, and sent ones that the cached history may not have yet. */
  outgoing: OutgoingMessage[];
  /** The time of the last message before the waiting ones. */
  after: string;
  failed: boolean;
};

const EMPTY: Outbox = { draft: '', outgoing: [], after: '', failed: false };

const outboxes = createAccountStore<Record<string, Outbox>>({});

export const outboxOf = (threadId: string) => outboxes.get()[threadId] ?? EMPTY;

export const updateOutbox = (threadId: string, changes: Partial<Outbox>) =>
  outboxes.set({
    ...outboxes.get(),
    [threadId]: { ...outboxOf(threadId), ...changes },
  });

export const useOutbox = <Part>(threadId: string, part: (outbox: Outbox) => Part) =>
  useStoreSelector(outboxes, () => part(outboxOf(threadId)));
