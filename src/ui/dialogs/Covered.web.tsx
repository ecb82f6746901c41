import { useEffect, useRef } from 'react';

import type { CoveredProps } from '@/ui/dialogs/Covered';

/** Also gives the focus back to the element that had it: a dialog takes it when it opens. */
export function Covered({ covered, children }: CoveredProps) {
  const root = useRef<HTMLDivElement>(null);
  const last = useRef<HTMLElement>(null);

  useEffect(() => {
    if (covered || root.current?.contains(document.activeElement)) return;
    const place = last.current ?? root.current?.querySelector<HTMLElement>('[role="dialog"]');
    place?.focus({ preventScroll: true });
  }, [covered]);

  return (
    <div
      ref={root}
      inert={covered}
      style={{ display: 'contents' }}
      onFocus={({ currentTarget, target }) => {
        // React's focus events also bubble up from overlays that were opened in here.
        if (currentTarget.contains(target)) last.current = target;
      }}
    >
      {children}
    </div>
  );
}
