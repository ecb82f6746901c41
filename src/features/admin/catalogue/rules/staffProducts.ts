import type { Translate } from '@/core/format/translation';
import { queriesUnder } from '@/core/server/queriesUnder';

type Switched = { active: boolean; variants: readonly unknown[] };

export function productSwitchLabel(t: Translate, { active, variants }: Switched) {
  if (!variants.length) return t('admin:products.needsVariant');
  return t(active ? 'visible' : 'hidden');
}

export const productQueries = queriesUnder(
  '/api/admin/products',
  '/api/admin/offers',
  '/api/admin/stock',
  '/api/admin/variants',
);
