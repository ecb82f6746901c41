import type { OfferProduct } from '@/api/types/offerProduct';
import type { PanelProduct } from '@/api/types/panelProduct';
import type { Translate } from '@/core/format/translation';
import { priceOf } from '@/core/format/typedMoney';
import { type OfferLine, offerLines, type PricedVariant } from '@/features/productEditor/rules/offers';

export type OfferScope = 'everywhere' | 'ours';

export type AdminOfferRow = OfferLine & { store: string; editable: boolean };

/** Every store's running offers, or all of our own variants; nothing while that list isn't known. */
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

/** What a new price is held against. */
export const offerStrikes = (variant: PricedVariant) =>
  variant.discounted ? variant.compare_at_price : variant.strikes_on_cut;

/** Whether the text is a price, and another than the variant has. */
export const repriced = (text: string, { price }: Pick<PricedVariant, 'price'>) =>
  priceOf(text) !== null && Number(text) !== Number(price);
