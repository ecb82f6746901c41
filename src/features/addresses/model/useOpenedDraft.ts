import { useState } from 'react';

/**
 * The fields of a form, which are reset to `fresh` when it opens or gets another record. Changes that were started
 * before a reset, such as a slow request, are dropped.
 */
export function useOpenedDraft<Draft extends object>(isOpen: boolean, editing: unknown, fresh: Draft) {
  const [held, setHeld] = useState({ isOpen, editing, opening: 0, draft: fresh });
  const { opening, draft } = held;

  if (isOpen && (!held.isOpen || held.editing !== editing))
    setHeld({ isOpen, editing, opening: opening + 1, draft: fresh });
  else if (isOpen !== held.isOpen) setHeld({ ...held, isOpen });

  const change = (patch: Partial<Draft>, stillCounts: (latest: Draft) => boolean = always) =>
    setHeld((now) =>
      now.opening === opening && stillCounts(now.draft) ? { ...now, draft: { ...now.draft, ...patch } } : now,
    );
  return [draft, change] as const;
}

const always = () => true;
