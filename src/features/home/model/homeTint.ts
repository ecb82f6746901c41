import { useState } from 'react';

import { useReadHome } from '@/api/catalogue/catalogue';
import { createStore, type Store, useStore } from '@/core/storage/createStore';
import { useWashes } from '@/design/theme/useWashes';

/** The index of the home's leading highlight. Each open home has its own, since a search can open a second one. */
export type TintPlace = Store<number>;

export const useTintPlace = (): TintPlace => useState(() => createStore(0))[0];

/** The colour of the leading highlight. Only components that call this render again when the next one leads. */
export function useHomeTint(place: TintPlace) {
  const highlights = useReadHome().data?.collections.length;
  const { deep } = useWashes()(useStore(place));
  return highlights ? deep : undefined;
}
