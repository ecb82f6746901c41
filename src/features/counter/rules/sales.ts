/*
 * Small helpers for displaying recorded sales: captions for a sale and its lines, the channels
 * that were used, and the query group of the counter. The functions read only their arguments and
 * hold no state.
 */
import type { CounterSale } from '@/api/types/counterSale';
import type { CounterSaleItem } from '@/api/types/counterSaleItem';
import type { CounterSaleSummary } from '@/api/types/counterSaleSummary';
import { formatDateTime } from '@/core/format/dates';
import { formatMoney, toCents } from '@/core/format/money';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { queriesUnder } from '@/core/server/queriesUnder';
import { COUNTER_CHANNELS } from '@/features/counter/rules/ticket';

export const counterQueries = queriesUnder('/api/counter');

export const counterSaleCaption = ({ created_at, document }: CounterSaleSummary) =>
  joined(formatDateTime(created_at), document?.number);

/**
 * Keeps the order of `COUNTER_CHANNELS` and leaves out channels with nothing paid.
 */
export const saleChannels = (sale: CounterSale) => COUNTER_CHANNELS.filter((channel) => toCents(sale[channel]) > 0);

/**
 * The returned part is false rather than a text when no unit has come back.
 */
export const saleLineCaption = (t: Translate, line: CounterSaleItem, currency: string) =>
  joined(
    line.variant_name,
    t('counter:line', { quantity: line.quantity, price: formatMoney(line.unit_price, currency) }),
    line.returned > 0 && t('counter:returned', { count: line.returned }),
  );
