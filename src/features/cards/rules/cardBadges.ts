import type { ConfigWindow } from '@/api/types/configWindow';
import { endsToday } from '@/core/format/dates';
import { firstOpenSlot, openableSlots } from '@/features/delivery/rules/deliverySlots';

/** What the badges of a product's card depend on. */
export type CardFacts = {
  /** Null unless few are left. */
  stockLeft: number | null;
  offerEndsAt: string | null;
  soldOut: boolean;
  /** Whether the store can hand an order over now. */
  openNow: boolean;
  windows: ConfigWindow[];
  timeZone?: string | null;
};

/** The moments at which the badges may change. */
export const cardInstants = ({ offerEndsAt, windows }: Pick<CardFacts, 'offerEndsAt' | 'windows'>) => [
  ...(offerEndsAt ? [offerEndsAt] : []),
  ...windows.map(({ cutoff_at }) => cutoff_at),
];

export function cardBadges({ stockLeft, offerEndsAt, soldOut, openNow, windows, timeZone }: CardFacts, now: number) {
  const arrivesToday = firstOpenSlot(openableSlots(windows, now))?.today ?? false;
  return {
    lastDay: endsToday(offerEndsAt, now, timeZone),
    fewLeft: !!stockLeft && !soldOut,
    arrivesToday: arrivesToday && openNow && !soldOut,
  };
}
