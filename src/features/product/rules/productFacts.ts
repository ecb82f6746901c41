import type { Product } from '@/api/types/product';
import type { PublicConfig } from '@/api/types/publicConfig';
import { formatMoney } from '@/core/format/money';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';

export type ProductFact = { kind: 'store' | 'category' | 'options'; text: string };
type ProductPromise = { kind: 'perk' | 'cash' | 'returns'; text: string };

export function productFacts(
  t: Translate,
  { vendor, variants }: Pick<Product, 'vendor' | 'variants'>,
  categoryName: string | undefined,
  singleStore: boolean,
) {
  const facts: (ProductFact | false)[] = [
    !singleStore && { kind: 'store', text: t('product:soldBy', { store: vendor.name }) },
    !!categoryName && { kind: 'category', text: categoryName },
    variants.length > 1 && { kind: 'options', text: t('product:options', { count: variants.length }) },
  ];
  return facts.filter((fact) => fact !== false);
}

/** The price of the delivery, once that has loaded, and when it comes. */
export const arrivalNote = (t: Translate, shippingFlat: string | undefined, currency: string, openNow: boolean) =>
  joined(
    shippingFlat && t('product:shipping', { amount: formatMoney(shippingFlat, currency) }),
    t(openNow ? 'product:immediateOrScheduled' : 'product:whenItOpensOrScheduled'),
  );

/** The shop's promises for every product. */
export function productPromises(t: Translate, config: PublicConfig, perkTitle?: string) {
  const promises: ProductPromise[] = [
    { kind: 'cash', text: t('product:promo.cash', { amount: formatMoney(config.cash_limit, config.currency) }) },
    { kind: 'returns', text: t('product:promo.returns', { hours: config.return_window_hours }) },
  ];
  if (perkTitle) promises.unshift({ kind: 'perk', text: perkTitle });
  return promises;
}
