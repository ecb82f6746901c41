import type { OfferProduct } from '@/api/types/offerProduct';
import type { PanelProduct } from '@/api/types/panelProduct';
import type { Translate } from '@/core/format/translation';
import { priceOf } from '@/core/format/typedMoney';
import { type OfferLine, offerLines, type PricedVariant } from '@/features/productEditor/rules/offers';

export type OfferScope = 'everywhere' | 'ours';

export type AdminOfferRow = OfferLine & { store: string; editable: boolean };

/** The running offers of all stores, or all of our own variants. Undefined until the list has loaded. */
export const offerRows = (
  t: Translate,
  scope: OfferScope,
  offers: readonly OfferProduct[] | undefined,
  own: readonly PanelProduct[] | undefined,
): AdminOfferRow[] | undefined =>
  scope === 'everywhere'
    ? offers?.flatMap(({ store, editable, ...product }) =>
        offerLines([product], true).map((line) => ({ ...line, store, editable })),
      )
    : own && offerLines(own, false).map((line) => ({ ...line, store: t('admin:offers.ours'), editable: true }));

/** The prices that a new price is compared with. */
export const offerStrikes = (variant: PricedVariant) =>
  variant.discounted ? variant.compare_at_price : variant.strikes_on_cut;

/** True if the text is a price that differs from the variant's. */
export const repriced = (text: string, { price }: Pick<PricedVariant, 'price'>) =>
  priceOf(text) !== null && Number(text) !== Number(price);
