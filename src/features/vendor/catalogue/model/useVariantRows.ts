import { useState } from 'react';

import { enteredAmount, toCents, typedAmount } from '@/core/money';

/** What is typed as the price and the units of a variant that is still to be made. */
export type VariantRowDraft = { price: string; stock: string };

const EMPTY: VariantRowDraft = { price: '', stock: '' };

/** Drafts stay with their key, also while its row isn't shown. */
export function useVariantRows() {
  const [drafts, setDrafts] = useState<ReadonlyMap<string, VariantRowDraft>>(new Map());
  const rowOf = (key: string) => drafts.get(key) ?? EMPTY;
  const change = (key: string, part: Partial<VariantRowDraft>) =>
    setDrafts((now) => new Map(now).set(key, { ...(now.get(key) ?? EMPTY), ...part }));

  return {
    rowOf,
    priced: (key: string) => toCents(rowOf(key).price) > 0,
    priceOf: (key: string) => enteredAmount(rowOf(key).price),
    units: (key: string) => Number(rowOf(key).stock),
    setPrice: (key: string, text: string) => change(key, { price: typedAmount(text) }),
    setStock: (key: string, text: string) => change(key, { stock: text.replace(/\D/g, '') }),
    /** The drafts of all other keys are dropped. */
    priceAll: (keys: string[], price: string) =>
      setDrafts((now) => new Map(keys.map((key) => [key, { ...(now.get(key) ?? EMPTY), price }]))),
    reset: () => setDrafts(new Map()),
  };
}
