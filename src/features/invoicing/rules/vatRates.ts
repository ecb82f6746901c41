import type { VatRate } from '@/api/types/vatRate';
import { formatPercent } from '@/core/format/numbers';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';

/** The picker's value for a product without a rate of its own. */
const FOLLOWS_CATEGORY = '';

type RateId = string | null | undefined;
type VatRateOption = { value: string; label: string; caption?: string };

export const vatRateLabel = (t: Translate, { kind, percentage }: Pick<VatRate, 'kind' | 'percentage'>) =>
  kind === 'rated' || kind === 'zero'
    ? t('invoicing:vat.rated', { percent: formatPercent(percentage) })
    : t(`invoicing:vat.${kind}`);

export function vatRateLabelOf(t: Translate, rates: readonly VatRate[], id: RateId) {
  const rate = rates.find(({ vat_rate_id }) => vat_rate_id === id);
  return rate ? vatRateLabel(t, rate) : null;
}

export const standardRateId = (rates: readonly VatRate[]) =>
  rates.find(({ standard }) => standard)?.vat_rate_id ?? null;

export const vatRateOptions = (t: Translate, rates: readonly VatRate[], keptId?: RateId): VatRateOption[] =>
  pickableRates(rates, keptId).map((rate) => ({
    value: rate.vat_rate_id,
    label: joined(vatRateLabel(t, rate), rate.standard && t('invoicing:vat.standard')),
  }));

export const productVatOptions = (
  t: Translate,
  rates: readonly VatRate[],
  keptId: RateId,
  categoryRateId: RateId,
): VatRateOption[] => [
  {
    value: FOLLOWS_CATEGORY,
    label: t('invoicing:vat.followsCategory'),
    caption: vatRateLabelOf(t, rates, categoryRateId) ?? undefined,
  },
  ...vatRateOptions(t, rates, keptId),
];

export const productVatValue = (id: RateId) => id ?? FOLLOWS_CATEGORY;

export const pickedVatRate = (value: string) => (value === FOLLOWS_CATEGORY ? null : value);

/** A retired rate is offered only for the record that still has it. */
const pickableRates = (rates: readonly VatRate[], keptId: RateId) =>
  rates.filter(({ active, vat_rate_id }) => active || vat_rate_id === keptId);
