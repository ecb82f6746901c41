import { useState } from 'react';

import { priceOf } from '@/core/format/typedMoney';
import { createStore } from '@/core/storage/createStore';

type Draft = { price: string; stock: string };

type Rows = {
  drafts: ReadonlyMap<string, Draft>;
  /** Keys of the rows whose price was unreadable at the last press. Typing a new price removes the key. */
  refused: readonly string[];
};

const EMPTY: Draft = { price: '', stock: '' };
const NONE: Rows = { drafts: new Map(), refused: [] };

export type VariantRows = ReturnType<typeof startRows>;

/** The prices and units typed for variants that don't exist yet. */
export function useVariantRows() {
  const [rows] = useState(startRows);
  return rows;
}

/** In a store, so that typing re-renders one row only. A draft stays while its row is hidden. */
function startRows() {
  const store = createStore(NONE);
  const { get, set } = store;
  const rowOf = (key: string) => get().drafts.get(key) ?? EMPTY;
  const change = (key: string, part: Partial<Draft>, refused = get().refused) =>
    set({ drafts: new Map(get().drafts).set(key, { ...rowOf(key), ...part }), refused });

  return {
    ...store,
    rowOf,
    /** Whether a price is typed. `readable` checks it when it is sent. */
    priced: (key: string) => Number(rowOf(key).price) !== 0,
    refused: (key: string) => get().refused.includes(key),
    /** Checks the prices before they are sent, and marks the unreadable ones. */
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
    /** Sets the price of these rows and removes all other drafts. */
    priceAll: (keys: string[], price: string) =>
      set({ drafts: new Map(keys.map((key) => [key, { ...rowOf(key), price }])), refused: [] }),
    reset: () => set(NONE),
  };
}
