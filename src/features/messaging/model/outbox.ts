import { createAccountStore } from '@/core/storage/accountStore';
import { useStoreSelector } from '@/core/storage/createStore';
import type { OutgoingLine } from '@/features/messaging/rules/history';

/** What somebody writes in a conversation. It outlives the page, so that he finds it again when he comes back. */
type Outbox = {
  draft: string;
  /** Lines that wait to be sent, and sent ones that the cached history may still lack. */
  outgoing: OutgoingLine[];
  /** When the last line before the waiting ones was written. */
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
