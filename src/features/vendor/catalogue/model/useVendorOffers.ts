import { useState } from 'react';

import { updateVendorVariant } from '@/api/vendor-catalogue-variants/vendor-catalogue-variants';
import { useListVendorProducts } from '@/api/vendor-catalogue/vendor-catalogue';
import { useTranslation } from '@/core/format/translation';
import { priceProblem } from '@/core/format/typedMoney';
import { useListFilters } from '@/core/listFilters';
import { usePriceChange } from '@/features/productEditor/model/usePriceChange';
import { discountAt, type OfferLine, offerLines } from '@/features/productEditor/rules/offers';
import { storeProductQueries } from '@/features/vendor/catalogue/rules/storeProducts';

/** All variants of a store with their prices. An offer is a lowered price. */
export function useVendorOffers() {
  const filters = useListFilters<'live'>();
  const { status, ...params } = filters.params;
  const live = status === 'live';
  const list = useListVendorProducts({ ...params, discounted: live || undefined });
  return { list, rows: list.data && offerLines(list.data.items, live), filters, live };
}

export function usePutOffer() {
  const { t } = useTranslation();
  const { row, open, modal, send } = useOwnPrice(t('vendor:offers.putDone'));
  const [price, setPrice] = useState('');
  const [tried, setTried] = useState(false);
  const problem = priceProblem(t, price);
  const cuts = price !== '' && row !== null && discountAt(price, row.variant, row.variant.strikes_on_cut) !== null;

  return {
    row,
    price,
    setPrice,
    error: tried ? problem : null,
    modal: { ...modal, failure: tried && !cuts && !problem ? t('vendor:offers.noCut') : modal.failure },
    open: (chosen: OfferLine) => {
      setPrice('');
      setTried(false);
      open(chosen);
    },
    put: async () => {
      setTried(true);
      if (cuts) await send(price);
    },
  };
}

export function useEndOffer() {
  const { t } = useTranslation();
  const { row, open, modal, send } = useOwnPrice(t('vendor:offers.ended'));
  const full = row?.variant.compare_at_price;
  return { row, open, modal, end: () => full && send(full) };
}

function useOwnPrice(toast: string) {
  const { t } = useTranslation();
  return usePriceChange({
    update: (variantId, changes) => updateVendorVariant(variantId, changes),
    invalidates: storeProductQueries,
    failed: t('vendor:offers.failed'),
    toast,
  });
}
