import { useState } from 'react';

import { priceOf } from '@/core/format/typedMoney';
import { createStore } from '@/core/storage/createStore';

type Draft = { price: string; stock: string };

type Rows = {
  drafts: ReadonlyMap<string, Draft>;
  /** The keys of the prices that couldn't be read when they were to be sent, until they are typed anew. */
  refused: readonly string[];
};

const EMPTY: Draft = { price: '', stock: '' };
const NONE: Rows = { drafts: new Map(), refused: [] };

export type VariantRows = ReturnType<typeof startRows>;

/** What is typed as the price and the units of variants that are still to be made. */
export function useVariantRows() {
  const [rows] = useState(startRows);
  return rows;
}

/** In a store, so that a key draws one row. Drafts stay with their key, also while its row isn't shown. */
function startRows() {
  const store = createStore(NONE);
  const { get, set } = store;
  const rowOf = (key: string) => get().drafts.get(key) ?? EMPTY;
  const change = (key: string, part: Partial<Draft>, refused = get().refused) =>
    set({ drafts: new Map(get().drafts).set(key, { ...rowOf(key), ...part }), refused });

  return {
    ...store,
    rowOf,
    /** Whether something is typed; what can't be read is told when it is sent. */
    priced: (key: string) => Number(rowOf(key).price) !== 0,
    refused: (key: string) => get().refused.includes(key),
    /** To be asked before these are sent. */
    readable: (keys: string[]) => {
      const refused = keys.filter((key) => priceOf(rowOf(key).price) === null);
      set({ ...get(), refused });
      return refused.length === 0;
    },
    units: (key: string) => Number(rowOf(key).stock),
    setPrice: (key: string, price: string) =>
      change(
        key,
        { price },
        get().refused.filter((one) => one !== key),
      ),
    setStock: (key: string, text: string) => change(key, { stock: text.replace(/\D/g, '') }),
    /** The drafts of all other keys are dropped. */
    priceAll: (keys: string[], price: string) =>
      set({ drafts: new Map(keys.map((key) => [key, { ...rowOf(key), price }])), refused: [] }),
    reset: () => set(NONE),
  };
}
