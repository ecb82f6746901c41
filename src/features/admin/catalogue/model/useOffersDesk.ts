import { useState } from 'react';

import { updateAdminVariant, useListAdminProducts } from '@/api/admin-catalogue/admin-catalogue';
import { useListAdminOffers, useListAdminOfferStores } from '@/api/admin-stock/admin-stock';
import { useTranslation } from '@/core/format/translation';
import { priceProblem } from '@/core/format/typedMoney';
import { useListFilters } from '@/core/listFilters';
import { type AdminOfferRow, offerRows, type OfferScope, repriced } from '@/features/admin/catalogue/rules/offerRows';
import { productQueries } from '@/features/admin/catalogue/rules/staffProducts';
import { usePriceChange } from '@/features/productEditor/model/usePriceChange';
import { struckPrice } from '@/features/productEditor/rules/offers';

export type OffersDesk = ReturnType<typeof useOffersDesk>;
export type Pricing = ReturnType<typeof usePricing>;

/** Fetches only the list of the chosen scope. */
export function useOffersDesk() {
  const { t } = useTranslation();
  const [scope, setScope] = useState<OfferScope>('everywhere');
  const filters = useListFilters();
  const { status: store_id, search, ...page } = filters.params;
  const everywhere = scope === 'everywhere';
  const offers = useListAdminOffers({ ...page, store_id }, { query: { enabled: everywhere } });
  const stores = useListAdminOfferStores({ query: { enabled: everywhere } });
  const own = useListAdminProducts({ ...page, search }, { query: { enabled: !everywhere } });

  return {
    scope,
    pickScope: (picked: OfferScope) => {
      setScope(picked);
      filters.setPage(1);
    },
    filters,
    stores: stores.data ?? [],
    list: everywhere ? offers : own,
    rows: offerRows(t, scope, offers.data?.items, own.data?.items),
  };
}

/** Saves any price that differs from the present one, also without a discount. */
export function usePricing() {
  const { t } = useTranslation();
  const { row, open, modal, send } = usePriceDialog(t('saved'));
  const [price, setPrice] = useState('');
  const [submitted, setSubmitted] = useState(false);
  const holds = row !== null && repriced(price, row.variant);

  return {
    row,
    modal,
    price,
    setPrice,
    error: submitted && !holds ? (priceProblem(t, price) ?? t('admin:offers.newPriceNeeded')) : null,
    open: (chosen: AdminOfferRow) => {
      setPrice('');
      setSubmitted(false);
      open(chosen);
    },
    save: async () => {
      setSubmitted(true);
      if (holds) await send(price);
    },
  };
}

export function useOfferEnding() {
  const { t } = useTranslation();
  const { send, ...dialog } = usePriceDialog(t('vendor:offers.ended'));
  const struck = dialog.row && struckPrice(dialog.row.variant);
  return { ...dialog, end: () => struck && send(struck) };
}

function usePriceDialog(toast: string) {
  const { t } = useTranslation();
  return usePriceChange<AdminOfferRow>({
    update: (variantId, changes) => updateAdminVariant(variantId, changes),
    invalidates: productQueries,
    failed: t('admin:offers.failed'),
    toast,
  });
}
