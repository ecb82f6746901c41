import { useEffect, useEffectEvent, useState } from 'react';

import { useTranslation } from '@/core/format/translation';
import { useToast } from '@/ui/model/ToastHost';

const arrived = new Map<unknown, unknown>();

/**
 * A heavy component whose code a browser fetches only when `load` asks for it. Unlike with `lazy`, a failure breaks no
 * page: it is told unless `quiet`, and the next `load` tries again.
 */
export function useLatePart<Component>(fetchPart: () => Promise<Component>, quiet = false) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const [state, setState] = useState({ Part: arrived.get(fetchPart) as Component | undefined, failed: false });

  const load = () =>
    fetchPart().then(
      (Part) => {
        arrived.set(fetchPart, Part);
        setState({ Part, failed: false });
      },
      () => {
        setState({ Part: undefined, failed: true });
        if (!quiet) notify({ tone: 'danger', text: t('state.error') });
      },
    );
  return { ...state, load };
}

/** The same for what is wanted as soon as its place is drawn. */
export function useLatePartNow<Component>(fetchPart: () => Promise<Component>, quiet = false) {
  const late = useLatePart(fetchPart, quiet);
  const load = useEffectEvent(late.load);
  const missing = !late.Part;
  useEffect(() => {
    if (missing) void load();
  }, [missing]);
  return late;
}
