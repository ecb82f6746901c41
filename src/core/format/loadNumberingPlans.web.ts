import { useEffect } from 'react';

import { createStore, useStore } from '@/core/storage/createStore';

type NumberingPlans = typeof import('@/core/format/numberingPlans');

const plans = createStore<NumberingPlans | null>(null);

/** All countries' number ranges are heavy, so they are fetched only where numbers are typed, shown or called. */
export async function loadNumberingPlans() {
  const loaded = plans.get() ?? (await import('@/core/format/numberingPlans'));
  plans.set(loaded);
  return loaded;
}

export function useNumberingPlans() {
  useEffect(() => void loadNumberingPlans().catch(() => null), []);
  return useStore(plans);
}
