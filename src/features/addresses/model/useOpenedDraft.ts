import { useState } from 'react';

/**
 * The fields of a form, which are reset to `fresh` when it opens or gets another record. Changes that were started
 * before a reset, such as a slow request, are dropped.
 */
export function useOpenedDraft<Draft extends object>(isOpen: boolean, editing: unknown, fresh: Draft) {
  const [form, setForm] = useState({ isOpen, editing, opening: 0, draft: fresh });
  const { opening, draft } = form;

  if (isOpen && (!form.isOpen || form.editing !== editing))
    setForm({ isOpen, editing, opening: opening + 1, draft: fresh });
  else if (isOpen !== form.isOpen) setForm({ ...form, isOpen });

  const change = (patch: Partial<Draft>, stillCounts: (latest: Draft) => boolean = always) =>
    setForm((latest) =>
      latest.opening === opening && stillCounts(latest.draft)
        ? { ...latest, draft: { ...latest.draft, ...patch } }
        : latest,
    );
  return [draft, change] as const;
}

const always = () => true;
