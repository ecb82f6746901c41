import type { ComponentType } from 'react';

import { useLazyComponentOnMount } from '@/ui/model/useLazyComponent';

type Props<Own> = { fetch: () => Promise<ComponentType<Own>>; props: Own };

/** Renders a component once its code is downloaded. For content that nobody asked for: a failure isn't shown. */
export function LazyComponent<Own extends object>({ fetch, props }: Props<Own>) {
  const { Component } = useLazyComponentOnMount(fetch, true);
  return Component ? <Component {...props} /> : null;
}
