import type { CounterSale } from '@/api/types/counterSale';
import type { CounterTicket as TicketBody } from '@/api/types/counterTicket';
import { createAccountStore } from '@/core/storage/accountStore';
import { createStore, type Store } from '@/core/storage/createStore';
import { type CounterTicket, startTicket } from '@/features/counter/model/startTicket';

/** The change is kept here, since the ticket's fields can be edited while the request is on its way. */
type Charge = { id: string; body: TicketBody; change: string };
type CompletedCharge = Charge & {
  sale: CounterSale;
  /** An earlier request had recorded the sale already, and the ticket was edited after it. */
  differsFromTicket?: boolean;
};

export type Till = {
  ticket: CounterTicket;
  /** The charge that got no answer: it may have been recorded. */
  unanswered: Store<Charge | null>;
  /** The charge that was recorded, until the next sale begins. */
  completed: Store<CompletedCharge | null>;
};

/** Outlives the page from a charge until its result was shown, so that the cashier finds it when they come back. */
export const unfinishedTill = createAccountStore<Till | null>(null);

/** The unfinished till if there is one, else a new one. */
export function openTill(): Till {
  const left = unfinishedTill.get();
  if (left && (left.completed.get() || left.unanswered.get()?.id === left.ticket.get().id)) return left;
  return {
    ticket: startTicket(),
    unanswered: createStore<Charge | null>(null),
    completed: createStore<CompletedCharge | null>(null),
  };
}
