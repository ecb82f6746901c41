import type { CounterSale } from '@/api/types/counterSale';
import type { CounterTicket as TicketBody } from '@/api/types/counterTicket';
import { createAccountStore } from '@/core/storage/accountStore';
import { createStore, type Store } from '@/core/storage/createStore';
import { type CounterTicket, startTicket } from '@/features/counter/model/startTicket';

/** The fields stay alive while it is on its way, so the change to hand back goes with it. */
type Charged = { id: string; body: TicketBody; change: string };
type Sold = Charged & {
  sale: CounterSale;
  /** It went through at an earlier try, whose ticket was another one. */
  unlikeTicket?: boolean;
};

export type Till = {
  ticket: CounterTicket;
  /** The charge whose end isn't known. */
  doubted: Store<Charged | null>;
  /** The charge that went through, until the next sale. */
  charged: Store<Sold | null>;
};

/** The till of the latest charge, until its cashier has seen what came of that: its ticket holds the sale's id. */
export const unseenTill = createAccountStore<Till | null>(null);

/** The one that was left with its charge in doubt, or else an empty one. */
export function openTill(): Till {
  const left = unseenTill.get();
  if (left && (left.charged.get() || left.doubted.get()?.id === left.ticket.get().id)) return left;
  return {
    ticket: startTicket(),
    doubted: createStore<Charged | null>(null),
    charged: createStore<Sold | null>(null),
  };
}
