import { useState } from 'react';

import { createStore } from '@/core/createStore';
import { priceOf } from '@/core/typedMoney';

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
  const store = createStore({ drafts: new Map<string, Draft>() as ReadonlyMap<string, Draft>, tried: false });
  const { get, set } = store;
  const rowOf = (key: string) => get().drafts.get(key) ?? EMPTY;
  const setDrafts = (drafts: ReadonlyMap<string, Draft>) => set({ ...get(), drafts });
  const change = (key: string, part: Partial<Draft>) =>
    setDrafts(new Map(get().drafts).set(key, { ...rowOf(key), ...part }));
  const unreadable = (key: string) => priceOf(rowOf(key).price) === null;

  return {
    ...store,
    rowOf,
    /** Whether something is typed; what can't be read is told when it is sent. */
    priced: (key: string) => Number(rowOf(key).price) !== 0,
    refused: (key: string) => get().tried && rowOf(key).price !== '' && unreadable(key),
    /** To be asked before these are sent. */
    readable: (keys: string[]) => {
      set({ ...get(), tried: true });
      return !keys.some(unreadable);
    },
    units: (key: string) => Number(rowOf(key).stock),
    setPrice: (key: string, price: string) => change(key, { price }),
    setStock: (key: string, text: string) => change(key, { stock: text.replace(/\D/g, '') }),
    /** The drafts of all other keys are dropped. */
    priceAll: (keys: string[], price: string) => setDrafts(new Map(keys.map((key) => [key, { ...rowOf(key), price }]))),
    reset: () => set({ drafts: new Map(), tried: false }),
  };
}
