import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { getGetProductQueryKey } from '@/api/catalogue/catalogue';
import type { Product } from '@/api/types/product';
import { momentOf } from '@/core/format/dates';
import { useClockAt } from '@/design/live/useClockAt';

/** Reads a product again when its offer ends: the cart would take it at another price than its button says. */
export function useOfferRenewal({ slug = '', offer_ends_at: endsAt }: Partial<Product> = {}) {
  const cache = useQueryClient();
  const over = momentOf(endsAt) <= useClockAt([endsAt]);

  useEffect(() => {
    if (over) void cache.invalidateQueries({ queryKey: getGetProductQueryKey(slug) });
  }, [over, slug, endsAt, cache]);
}
