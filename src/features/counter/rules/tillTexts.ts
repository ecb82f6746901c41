/*
 * Words the state of the till for the cashier: labels, stock, the balance and the reason a ticket
 * is held back. The ticket functions read the results of `sumsOf` instead of calculating again.
 * `counterHold` and `ticketBalance` share `counterBalance`, so both describe an amount in the same
 * words.
 */
import type { CounterPoint } from '@/api/types/counterPoint';
import { formatMoney, toCents } from '@/core/format/money';
import type { Translate } from '@/core/format/translation';
import type { Ticket, TicketSums } from '@/features/counter/rules/ticket';

export const counterPointLabel = (t: Translate, { establishment_name, number }: CounterPoint) =>
  t('counter:pointHint', { name: establishment_name, number });

export const counterStockCaption = (t: Translate, count: number) =>
  count > 0 ? t('counter:stock', { count }) : t('counter:noStock');

/**
 * The sign of `owed` picks the text, and the amount is shown without it: '-5.00' reads as 5.00 too
 * much. An exact balance gives null.
 */
function counterBalance(t: Translate, owed: string, currency: string) {
  const amount = formatMoney(Math.abs(Number(owed)), currency);
  if (toCents(owed) > 0) return { tone: 'warning', text: t('counter:owed', { amount }) } as const;
  return toCents(owed) < 0 ? ({ tone: 'danger', text: t('counter:overpaid', { amount }) } as const) : null;
}

/** Names the products that were taken off sale, since their lines may be out of sight on a long ticket. */
export function goneFromTicket(t: Translate, { lines }: Pick<Ticket, 'lines'>) {
  const gone = lines.filter((line) => line.gone);
  const products = gone.map(({ variant }) => variant.product_name).join(', ');
  return gone.length ? t('counter:failed.goneNamed', { count: gone.length, products }) : null;
}

/**
 * Silent while an amount is unreadable, since `owed` counts it as zero and would mislead.
 */
export const ticketBalance = (t: Translate, { lines, unreadable, owed }: Ticket & TicketSums, currency: string) =>
  lines.length && !unreadable.length ? counterBalance(t, owed, currency) : null;

/** The first reason why a ticket can't be charged yet. */
export function counterHold(t: Translate, ticket: Ticket & TicketSums, currency: string, chosen: string) {
  // An empty ticket gets no reason, though it isn't ready either.
  if (!ticket.lines.length) return null;
  if (!chosen) return t('counter:pickPoint');
  // Gone lines count as over stock, and naming them takes precedence over the general text.
  if (ticket.overStock.length) return goneFromTicket(t, ticket) ?? t('counter:overStock');
  // Has to come before the balance, or a mistyped amount would show up as money still owed.
  const unreadable = ticket.unreadable[0] ?? (ticket.handedUnreadable && 'handed');
  if (unreadable) return t(`counter:unreadable.${unreadable}`);
  const balance = counterBalance(t, ticket.owed, currency);
  if (balance) return balance.text;
  if (ticket.handedShort) return t('counter:handedShort');
  if (ticket.invoiceReady) return null;
  // Only the billing check is left by now: either the named buyer is incomplete, or the total
  // needs a name.
  return t(ticket.billing.named ? 'invoicing:refused.buyerMissing' : 'counter:failed.overCap');
}
