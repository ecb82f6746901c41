import { useEffect, useEffectEvent, useState } from 'react';

import { useTranslation } from '@/core/format/translation';
import { useToast } from '@/ui/model/ToastHost';

const loaded = new Map<unknown, unknown>();

/**
 * A heavy component whose code a browser downloads only when `load` is called. Unlike React's `lazy`, a failed download
 * doesn't break the page: a toast shows it, unless `quiet`, and the next `load` tries again.
 */
export function useLazyComponent<Component>(fetch: () => Promise<Component>, quiet = false) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const [state, setState] = useState({ Component: loaded.get(fetch) as Component | undefined, failed: false });

  const load = () =>
    fetch().then(
      (Component) => {
        loaded.set(fetch, Component);
        setState({ Component, failed: false });
      },
      () => {
        setState({ Component: undefined, failed: true });
        if (!quiet) notify({ tone: 'danger', text: t('state.error') });
      },
    );
  return { ...state, load };
}

/** Starts the download on mount. */
export function useLazyComponentOnMount<Component>(fetch: () => Promise<Component>, quiet = false) {
  const lazy = useLazyComponent(fetch, quiet);
  const load = useEffectEvent(lazy.load);
  const missing = !lazy.Component;
  useEffect(() => {
    if (missing) void load();
  }, [missing]);
  return lazy;
}
