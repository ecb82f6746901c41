/*
 * Holds the ticket being rung up and each rule that changes, sums or sends it. The `with...`
 * functions return a new ticket and leave the given one untouched. `sumsOf` derives all totals and
 * the `ready` flag from the ticket on demand, so nothing derived is stored that could go stale.
 * Sums are done in whole cents and handed out as texts, and `ticketBody` finally turns the ticket
 * into the request.
 */
import { ringUpCounterSaleBody, ringUpCounterSaleBodyLinesItemQuantityMax } from '@/api/counter/counter.zod';
import type { CounterTicket as TicketBody } from '@/api/types/counterTicket';
import type { CounterVariant } from '@/api/types/counterVariant';
import { fromCents, lineAmount, toCents } from '@/core/format/money';
import { isUnreadable } from '@/core/format/typedMoney';
import { billingBody, type BillingDraft, billingDraftOf, billingReady } from '@/features/invoicing/rules/billing';

const { payment } = ringUpCounterSaleBody.shape;

/**
 * Taken from the request schema, so the fields, sums and body follow the channels that the server
 * accepts.
 */
export const COUNTER_CHANNELS = payment.keyof().options;

export type Channel = (typeof COUNTER_CHANNELS)[number];

export type TicketLine = {
  variant: CounterVariant;
  quantity: number;
  /** The variant was taken off sale after it was added to the ticket. */
  gone?: boolean;
};

/** A sale before it is sent. Amounts are texts as typed. */
export type Ticket = {
  /**
   * Sent as `counter_sale_id`, so the id of the sale is fixed before it is charged.
   */
  id: string;
  lines: TicketLine[];
  billing: BillingDraft;
  email: string;
  paid: Record<Channel, string>;
  /** The cash that the buyer hands over, from which the change is counted. */
  handed: string;
};

export type TicketSums = ReturnType<typeof sumsOf>;

export const emptyTicket = (id: string): Ticket => ({
  id,
  lines: [],
  billing: billingDraftOf(null),
  email: '',
  paid: byChannel(() => ''),
  handed: '',
});

/**
 * At least 1, so a variant with no stock can still be put on a ticket; `isOverStock` then flags
 * the line and the ticket isn't ready.
 */
export const lineMost = ({ stock }: CounterVariant) =>
  Math.max(1, Math.min(stock, ringUpCounterSaleBodyLinesItemQuantityMax));

export const ticketLineTotal = ({ variant, quantity }: TicketLine) => lineAmount(variant.price, quantity);

export const isOverStock = ({ variant, quantity, gone = false }: TicketLine) => gone || quantity > variant.stock;

export const takesAnother = ({ lines }: Ticket, variant: CounterVariant) =>
  (lines.find(isOf(variant.variant_id))?.quantity ?? 0) < lineMost(variant);

/** Adds one unit, unless the line has all that are in stock; either way the line takes the newer price and stock. */
export function withAnother(ticket: Ticket, variant: CounterVariant): Ticket {
  // The line is built anew, which also drops an earlier `gone` mark. A known variant keeps its
  // place in the list, and a new one goes to the end with quantity 1.
  const former = ticket.lines.find(isOf(variant.variant_id));
  const line = { variant, quantity: (former?.quantity ?? 0) + Number(takesAnother(ticket, variant)) };
  const lines = former ? ticket.lines.map((one) => (one === former ? line : one)) : [...ticket.lines, line];
  return { ...ticket, lines };
}

/**
 * A quantity of zero or less removes the line.
 */
export const withQuantity = (ticket: Ticket, variantId: string, quantity: number): Ticket => ({
  ...ticket,
  lines: ticket.lines
    .map((line) => (isOf(variantId)(line) ? { ...line, quantity } : line))
    .filter((line) => line.quantity > 0),
});

/** Marks requested variants that weren't found as gone; lines that were added after the request stay as they are. */
export const withCurrentVariants = (ticket: Ticket, requestedIds: string[], found: CounterVariant[]): Ticket => ({
  ...ticket,
  lines: ticket.lines.map((line) => {
    if (!requestedIds.includes(line.variant.variant_id)) return line;
    const variant = found.find(({ variant_id }) => isOf(variant_id)(line));
    // A variant that wasn't found keeps its last known data, so the line can still show its name
    // and price.
    return { ...line, variant: variant ?? line.variant, gone: !variant };
  }),
});

/**
 * Without a cash part there is nothing to count change from, so the cash handed over is cleared.
 */
export const withPaid = (ticket: Ticket, channel: Channel, text: string): Ticket => ({
  ...ticket,
  paid: { ...ticket.paid, [channel]: text },
  handed: channel === 'cash' && toCents(text) === 0 ? '' : ticket.handed,
});

/**
 * Puts the current total in one channel and empties the others. It is a snapshot: lines added
 * later leave an amount owed.
 */
export const withAllIn = (ticket: Ticket, channel: Channel): Ticket => ({
  ...ticket,
  paid: byChannel((one) => (one === channel ? ticketTotal(ticket) : '')),
  handed: channel === 'cash' ? ticket.handed : '',
});

/** The ticket's totals, and whether it can be charged. Above `cap` an invoice has to name its buyer. */
export function sumsOf(ticket: Ticket, cap: string | null | undefined) {
  const { lines, paid, handed } = ticket;
  const total = ticketTotal(ticket);
  const due = toCents(total);
  const unreadable = COUNTER_CHANNELS.filter((channel) => isUnreadable(paid[channel]));
  // Unreadable amounts count as zero here and are reported separately through `unreadable`.
  const taken = byChannel((channel) => (unreadable.includes(channel) ? 0 : toCents(paid[channel])));
  // Positive while money is missing, negative when too much was taken. For 2000 cents due, 1750 in
  // cash and 250 by card leave 0.
  const owed = Object.values(taken).reduce((left, part) => left - part, due);

  const paysCash = taken.cash > 0;
  const handedUnreadable = paysCash && isUnreadable(handed);
  // Cash of 20 with 50 handed over gives 5000 - 2000 = 3000 cents of change. If nothing was typed
  // as handed over, this stays 0 and doesn't block the sale.
  const over = paysCash && handed && !handedUnreadable ? toCents(handed) - taken.cash : 0;
  const handedShort = over < 0;

  // Needs an amount above zero, so an empty ticket is never balanced.
  const balanced = due > 0 && !unreadable.length && owed === 0;
  const overStock = lines.filter(isOverStock);
  const invoiceReady = billingReady(ticket.billing, total, cap);
  return {
    total,
    owed: fromCents(owed),
    unreadable,
    balanced,
    paysCash,
    handedUnreadable,
    handedShort,
    change: fromCents(Math.max(0, over)),
    overStock,
    invoiceReady,
    ready: balanced && !overStock.length && !handedUnreadable && !handedShort && invoiceReady,
  };
}

/**
 * Sends ids and quantities but no prices. Typed amounts pass through cents to get a uniform
 * format, a blank email becomes null, and the cash handed over stays out of the request.
 */
export const ticketBody = ({ id, lines, billing, email, paid }: Ticket, pointId: string): TicketBody => ({
  counter_sale_id: id,
  emission_point_id: pointId,
  lines: lines.map(({ variant, quantity }) => ({ variant_id: variant.variant_id, quantity })),
  billing: billingBody(billing),
  email: email.trim() || null,
  payment: byChannel((channel) => fromCents(toCents(paid[channel]))),
});

/**
 * This and the two helpers below are constants used by functions further up. That works because
 * those functions run only after the module has loaded; a call at the top level above this point
 * would throw.
 */
const isOf = (variantId: string) => (line: TicketLine) => line.variant.variant_id === variantId;

const ticketTotal = ({ lines }: Ticket) =>
  fromCents(lines.reduce((sum, line) => sum + toCents(ticketLineTotal(line)), 0));

const byChannel = <Value>(valueOf: (channel: Channel) => Value) =>
  Object.fromEntries(COUNTER_CHANNELS.map((channel) => [channel, valueOf(channel)])) as Record<Channel, Value>;
