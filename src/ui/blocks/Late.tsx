import type { ComponentType } from 'react';

import { useLatePartNow } from '@/ui/model/useLatePart';

type Props<Own> = { part: () => Promise<ComponentType<Own>>; props: Own };

/** Something that comes by itself, once a browser has fetched its code; as nobody asked for it, a failure isn't told. */
export function Late<Own extends object>({ part, props }: Props<Own>) {
  const { Part } = useLatePartNow(part, true);
  return Part ? <Part {...props} /> : null;
}
