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
  withFresh,
  withPaid,
  withQuantity,
} from '@/features/counter/rules/ticket';
import type { BillingDraft } from '@/features/invoicing/rules/billing';

export type CounterTicket = ReturnType<typeof startTicket>;

/**
 * In a store, so that two presses before the next drawing each meet what the other left, and a key draws only what
 * reads the part that it changes.
 */
export function startTicket() {
  const store = createStore(emptyTicket(uniqueId()));
  const { get, set } = store;
  const change = (part: Partial<Ticket>) => set({ ...get(), ...part });
  return {
    ...store,
    /** False when its line is full. */
    add: (variant: CounterVariant) => {
      const grows = takesAnother(get(), variant);
      set(withAnother(get(), variant));
      return grows;
    },
    refresh: (asked: string[], fresh: CounterVariant[]) => set(withFresh(get(), asked, fresh)),
    setQuantity: (variantId: string, quantity: number) => {
      const left = withQuantity(get(), variantId, quantity);
      // What is rung up on an emptied ticket is another sale, also when the former one got no answer.
      set(left.lines.length ? left : { ...left, id: uniqueId() });
    },
    pay: (channel: Channel, text: string) => set(withPaid(get(), channel, text)),
    payAllIn: (channel: Channel) => set(withAllIn(get(), channel)),
    setHanded: (handed: string) => change({ handed }),
    setEmail: (email: string) => change({ email }),
    changeBilling: (part: Partial<BillingDraft>) => change({ billing: { ...get().billing, ...part } }),
    clear: () => set(emptyTicket(uniqueId())),
    renew: () => change({ id: uniqueId() }),
  };
}
