import { useState } from 'react';

import { useReadHome } from '@/api/catalogue/catalogue';
import { createStore, type Store, useStore } from '@/core/storage/createStore';
import { useWashes } from '@/design/theme/useWashes';

/** The place of the highlight that leads a home; each home has its own, as a second can be opened over the first. */
export type TintPlace = Store<number>;

export const useTintPlace = (): TintPlace => useState(() => createStore(0))[0];

/** The colour of the leading highlight; only those who call this are drawn anew when the next one leads. */
export function useHomeTint(place: TintPlace) {
  const highlights = useReadHome().data?.collections.length;
  const { deep } = useWashes()(useStore(place));
  return highlights ? deep : undefined;
}
