import type { Store } from '@/api/types/store';
import type { Translate } from '@/core/format/translation';
import type { Tone } from '@/design/tokens/tones';

const TONES = { official: 'primary', products: 'info', pickup: 'success', stores: 'primary' } satisfies Record<
  string,
  Tone
>;

export type StoreFact = { kind: keyof typeof TONES; label: string; tone: Tone };

export function storeFacts(t: Translate, store: Pick<Store, 'is_platform' | 'product_count' | 'pickup_line'>) {
  return [
    store.is_platform ? fact('official', t('store:official')) : [],
    fact('products', t('store:products', { count: store.product_count })),
    store.pickup_line ? fact('pickup', t('store:pickup', { line: store.pickup_line })) : [],
  ].flat();
}

export function storeListFacts(t: Translate, stores: Pick<Store, 'product_count'>[]) {
  const products = stores.reduce((sum, store) => sum + store.product_count, 0);
  return [
    fact('stores', t('store:count', { count: stores.length })),
    fact('products', t('store:products', { count: products })),
  ];
}

const fact = (kind: StoreFact['kind'], label: string): StoreFact => ({ kind, label, tone: TONES[kind] });
