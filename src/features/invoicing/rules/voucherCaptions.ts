import type { DocumentLine } from '@/api/types/documentLine';
import type { DocumentRow } from '@/api/types/documentRow';
import type { ElectronicDocument } from '@/api/types/electronicDocument';
import type { Voucher } from '@/api/types/voucher';
import { formatDateTime } from '@/core/format/dates';
import { formatDeduction, formatMoney } from '@/core/format/money';
import { formatNumber } from '@/core/format/numbers';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { billingCaption } from '@/features/invoicing/rules/billing';
import { vatRateLabel } from '@/features/invoicing/rules/vatRates';

const PRICE_DECIMALS = 2;
const QUANTITY_DECIMALS = 6;

type Sourced = Pick<DocumentRow, 'source' | 'order_number' | 'sale_number' | 'store_name'>;

/** The order, sale or fee that a voucher belongs to; undefined for a source that this version doesn't know. */
export function documentSource(t: Translate, { source, order_number, sale_number, store_name }: Sourced) {
  if (source === 'fee') return t('invoicing:source.fee', { store: store_name ?? '' });
  if (source === 'order' || source === 'return') return t(`invoicing:source.${source}`, { number: order_number ?? '' });
  if (source === 'sale' || source === 'counter_return')
    return t(`invoicing:source.${source}`, { number: sale_number ?? '' });
  return undefined;
}

export const voucherCaption = (t: Translate, document: Sourced & Pick<DocumentRow, 'number'>) =>
  joined(document.number, documentSource(t, document));

export const documentBuyer = (t: Translate, { buyer_kind, buyer_id, buyer_name }: Voucher) =>
  billingCaption(t, { kind: buyer_kind, number: buyer_id, name: buyer_name });

export const environmentCaption = (t: Translate, document: Pick<ElectronicDocument, 'environment' | 'simulated'>) =>
  joined(
    t(`invoicing:detail.environments.${document.environment}`),
    document.simulated && t('invoicing:detail.simulated'),
  );

export const attemptsCaption = (
  t: Translate,
  { attempts, retry_at }: Pick<ElectronicDocument, 'attempts' | 'retry_at'>,
) =>
  joined(
    t('invoicing:detail.attempts', { count: attempts }),
    retry_at && t('invoicing:detail.nextTry', { date: formatDateTime(retry_at) }),
  );

export const documentLineCaption = (t: Translate, line: DocumentLine, currency: string) =>
  joined(
    t('invoicing:detail.line', {
      quantity: formatNumber(Number(line.quantity), QUANTITY_DECIMALS),
      price: formatUnitPrice(line.unit_price, currency),
    }),
    Number(line.discount) > 0 &&
      t('invoicing:detail.lineDiscount', { amount: formatDeduction(line.discount, currency) }),
    vatRateLabel(t, { kind: line.vat_kind, percentage: line.vat_percentage }),
  );

/** A price without VAT is seldom whole cents, so all its decimals are shown. */
function formatUnitPrice(price: string, currency: string) {
  const [, decimals = ''] = price.split('.');
  return formatMoney(price, currency, Math.max(decimals.replace(/0+$/, '').length, PRICE_DECIMALS));
}
