import { useSyncExternalStore } from 'react';

type NumberingPlans = typeof import('@/core/numberingPlans');

let plans: NumberingPlans | null = null;
const listeners = new Set<() => void>();

/** All countries' number ranges are heavy, so they are fetched only where numbers are typed, shown or called. */
export async function loadNumberingPlans() {
  plans ??= await import('@/core/numberingPlans');
  listeners.forEach((listener) => listener());
  return plans;
}

export const useNumberingPlans = () => useSyncExternalStore(subscribe, () => plans);

function subscribe(listener: () => void) {
  listeners.add(listener);
  if (!plans) void loadNumberingPlans().catch(() => null);
  return () => void listeners.delete(listener);
}
