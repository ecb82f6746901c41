import { useEffect, useRef } from 'react';

import type { CoveredProps } from '@/ui/dialogs/Covered';

/** It also gets back the focus that it had; a dialog takes it when it opens. */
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
        // React also reports the focus in overlays that were opened from here.
        if (currentTarget.contains(target)) last.current = target;
      }}
    >
      {children}
    </div>
  );
}
