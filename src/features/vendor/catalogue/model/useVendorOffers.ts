import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { updateVendorVariant } from '@/api/vendor-catalog-variants/vendor-catalog-variants';
import {
  getGetVendorProductQueryKey,
  getListVendorProductsQueryKey,
  useListVendorProducts,
} from '@/api/vendor-catalog/vendor-catalog';
import { useListFilters } from '@/core/lists';
import { savedPercent } from '@/core/money';
import { useTranslation } from '@/core/translation';
import { useWhileInFront } from '@/core/useWhileInFront';
import { type OfferLine, offerLines } from '@/features/vendor/catalogue/rules/offers';
import { useToast } from '@/ui/model/ToastHost';
import { useDialog } from '@/ui/model/useDialog';

/** Every variant of a store with its price; an offer is nothing but a lower one. */
export function useVendorOffers() {
  const filters = useListFilters<'live'>();
  const { status, ...params } = filters.params;
  const live = status === 'live';
  const list = useListVendorProducts({ ...params, discounted: live || undefined }, useWhileInFront());
  return { list, rows: list.data && offerLines(list.data.items, live), filters, live };
}

export function usePutOffer() {
  const { t } = useTranslation();
  const { row, open, modal, send } = usePriceChange(t('vendor:offers.putDone'));
  const [price, setPrice] = useState('');
  const [tried, setTried] = useState(false);
  const percent = row && savedPercent(price || row.variant.price, row.variant.strikes_on_cut);
  const cuts = price !== '' && percent !== null;

  return {
    row,
    price,
    setPrice,
    modal: { ...modal, failure: tried && !cuts ? t('vendor:offers.noCut') : modal.failure },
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
  const { row, open, modal, send } = usePriceChange(t('vendor:offers.ended'));
  const full = row?.variant.compare_at_price;
  return { row, open, modal, end: () => full && send(full) };
}

function usePriceChange(done: string) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const cache = useQueryClient();
  const dialog = useDialog<OfferLine>(t('vendor:offers.failed'));

  const send = (price: string) =>
    dialog.send(
      ({ product, variant }) =>
        // Also after a failure: the answer may have been lost, and the price changed.
        updateVendorVariant(variant.id, { price }).finally(() => {
          // Its sheet would open on the old price, and send that back with the next edit.
          cache.removeQueries({ queryKey: getGetVendorProductQueryKey(product.id) });
          void cache.invalidateQueries({ queryKey: getListVendorProductsQueryKey() });
        }),
      () => notify({ text: done, tone: 'success' }),
    );

  return { row: dialog.subject, open: dialog.open, modal: dialog.modal, send };
}
