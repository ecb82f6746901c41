import { useState } from 'react';

/** The saved value until the user edits it, and the edit from then on. */
export function useUnsavedDraft<Value>(saved: Value) {
  const [draft, setDraft] = useState<Value | null>(null);
  return {
    shown: draft ?? saved,
    touched: draft !== null,
    edit: setDraft,
    /** Call it after saving. An edit made during the request stays. */
    drop: () => setDraft((latest) => (latest === draft ? null : latest)),
  };
}
