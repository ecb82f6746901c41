import { useEffect } from 'react';

import { createStore, useStore } from '@/core/storage/createStore';

type NumberingPlans = typeof import('@/core/format/numberingPlans');

const plans = createStore<NumberingPlans | null>(null);

/** Loads the functions for phone numbers on demand, as all countries' number ranges are large. */
export async function loadNumberingPlans() {
  const loaded = plans.get() ?? (await import('@/core/format/numberingPlans'));
  plans.set(loaded);
  return loaded;
}

export function useNumberingPlans() {
  useEffect(() => void loadNumberingPlans().catch(() => null), []);
  return useStore(plans);
}
