import type { CounterVariant } from '@/api/types/counterVariant';
import { createStore } from '@/core/storage/createStore';
import { uniqueId } from '@/core/uniqueId';
import {
  type Channel,
  emptyTicket,
  takesAnother,
  type Ticket,
  withAllIn,
  withAnother,
  withCurrentVariants,
  withPaid,
  withQuantity,
} from '@/features/counter/rules/ticket';
import type { BillingDraft } from '@/features/invoicing/rules/billing';

export type CounterTicket = ReturnType<typeof startTicket>;

/**
 * The ticket at the till, in a store instead of React's state: of two quick taps the second sees what the first has
 * changed, and a typed letter redraws only the components that read its field.
 */
export function startTicket() {
  const store = createStore(emptyTicket(uniqueId()));
  const { get, set } = store;
  const change = (part: Partial<Ticket>) => set({ ...get(), ...part });
  return {
    ...store,
    /** False if the ticket has all units that are in stock. */
    add: (variant: CounterVariant) => {
      const grows = takesAnother(get(), variant);
      set(withAnother(get(), variant));
      return grows;
    },
    updateVariants: (requestedIds: string[], found: CounterVariant[]) =>
      set(withCurrentVariants(get(), requestedIds, found)),
    setQuantity: (variantId: string, quantity: number) => {
      const next = withQuantity(get(), variantId, quantity);
      // An emptied ticket begins another sale. Its former id may belong to a sale whose answer was lost.
      set(next.lines.length ? next : { ...next, id: uniqueId() });
    },
    pay: (channel: Channel, text: string) => set(withPaid(get(), channel, text)),
    payAllIn: (channel: Channel) => set(withAllIn(get(), channel)),
    setHanded: (handed: string) => change({ handed }),
    setEmail: (email: string) => change({ email }),
    changeBilling: (part: Partial<BillingDraft>) => change({ billing: { ...get().billing, ...part } }),
    clear: () => set(emptyTicket(uniqueId())),
    renewId: () => change({ id: uniqueId() }),
  };
}
