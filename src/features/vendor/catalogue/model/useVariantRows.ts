import { useState } from 'react';

import { createStore } from '@/core/createStore';
import { enteredAmount, toCents } from '@/core/money';

type Draft = { price: string; stock: string };

const EMPTY: Draft = { price: '', stock: '' };

export type VariantRows = ReturnType<typeof startRows>;

/** What is typed as the price and the units of variants that are still to be made. */
export function useVariantRows() {
  const [rows] = useState(startRows);
  return rows;
}

/** In a store, so that a key draws one row. Drafts stay with their key, also while its row isn't shown. */
function startRows() {
  const store = createStore<ReadonlyMap<string, Draft>>(new Map());
  const { get, set } = store;
  const rowOf = (key: string) => get().get(key) ?? EMPTY;
  const change = (key: string, part: Partial<Draft>) => set(new Map(get()).set(key, { ...rowOf(key), ...part }));
  const priced = (key: string) => toCents(rowOf(key).price) > 0;

  return {
    ...store,
    rowOf,
    priced,
    priceOf: (key: string) => enteredAmount(rowOf(key).price),
    units: (key: string) => Number(rowOf(key).stock),
    setPrice: (key: string, price: string) => change(key, { price }),
    setStock: (key: string, text: string) => change(key, { stock: text.replace(/\D/g, '') }),
    /** The drafts of all other keys are dropped. */
    priceAll: (keys: string[], price: string) => set(new Map(keys.map((key) => [key, { ...rowOf(key), price }]))),
    reset: () => set(new Map()),
  };
}
