import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { getGetProductQueryKey } from '@/api/catalogue/catalogue';
import type { Product } from '@/api/types/product';
import { momentOf } from '@/core/format/dates';
import { useClockAt } from '@/design/live/useClockAt';

/** Refetches a product when its offer ends, so that the button doesn't show the former price. */
export function useOfferRenewal({ slug = '', offer_ends_at: endsAt }: Partial<Product> = {}) {
  const cache = useQueryClient();
  const over = momentOf(endsAt) <= useClockAt([endsAt]);

  useEffect(() => {
    if (over) void cache.invalidateQueries({ queryKey: getGetProductQueryKey(slug) });
  }, [over, slug, endsAt, cache]);
}
