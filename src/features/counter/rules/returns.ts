/*
 * Holds the rules for taking back units of a sale, from what can still be returned to the request
 * and its problems. A `ReturnDraft` keeps the raw choices, and `unitsBack` caps them against the
 * current sale. Both `returnRefund` and `returnBody` go through that cap, so the previewed amount
 * and the requested units agree. `returnProblems` then judges the finished request, not the draft.
 */
import { takeBackCounterSaleBody } from '@/api/counter/counter.zod';
import type { CounterReturnLine } from '@/api/types/counterReturnLine';
import type { CounterReturnRequest } from '@/api/types/counterReturnRequest';
import type { CounterSale } from '@/api/types/counterSale';
import type { CounterSaleItem } from '@/api/types/counterSaleItem';
import { fromCents, toCents } from '@/core/format/money';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';

/** The chosen units by the id of their line. */
type Quantities = Partial<Record<string, number>>;

export type ReturnDraft = { quantities: Quantities; reason: string; damaged: boolean };

export const returnable = ({ quantity, returned }: CounterSaleItem) => quantity - returned;

export const saleReturnable = ({ lines }: CounterSale) => lines.some((line) => returnable(line) > 0);

/**
 * False for a sale without a document.
 */
export const soldToTheFinalConsumer = ({ document }: CounterSale) => document?.buyer_kind === 'final_consumer';

/**
 * Undefined as long as the sale doesn't contain a return with this id.
 */
export const returnOf = ({ returns }: CounterSale, id: string) => returns.find((one) => one.counter_return_id === id);

export const returnLineCaption = (t: Translate, { variant_name, quantity }: CounterReturnLine) =>
  joined(variant_name, t('counter:units', { count: quantity }));

/** The chosen units, capped at what can still be returned: another return may have been recorded meanwhile. */
export const unitsBack = (line: CounterSaleItem, quantities: Quantities) =>
  Math.min(quantities[line.counter_sale_item_id] ?? 0, returnable(line));

/** A preview. The server's answer has the actual refund. */
export const returnRefund = ({ lines }: Pick<CounterSale, 'lines'>, quantities: Quantities) =>
  fromCents(
    lines.reduce(
      (sum, line) => sum + Math.round((toCents(line.line_total) * unitsBack(line, quantities)) / line.quantity),
      0,
    ),
  );

/**
 * Lines with no units left after the cap are dropped. If 2 were chosen and another return has
 * since left 0, the line disappears, and an empty list is what `returnProblems` reports as no
 * units picked. The reason is trimmed here, so its check sees the trimmed text.
 */
export const returnBody = (id: string, sale: CounterSale, draft: ReturnDraft): CounterReturnRequest => ({
  counter_return_id: id,
  reason: draft.reason.trim(),
  damaged: draft.damaged,
  lines: sale.lines
    .map((line) => ({ counter_sale_item_id: line.counter_sale_item_id, quantity: unitsBack(line, draft.quantities) }))
    .filter(({ quantity }) => quantity > 0),
});

/** What is wrong with each field. */
export const returnProblems = (t: Translate, sale: CounterSale, { lines, reason, damaged }: CounterReturnRequest) => ({
  units: lines.length ? undefined : t('counter:return.pickUnits'),
  reason: takeBackCounterSaleBody.shape.reason.safeParse(reason).error?.issues[0]?.message,
  damaged: soldToTheFinalConsumer(sale) && !damaged ? t('counter:return.onlyDamaged') : undefined,
});
