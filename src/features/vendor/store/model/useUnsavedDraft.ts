import { useState } from 'react';

/** What is saved until somebody changes it, and their change from then on. */
export function useUnsavedDraft<Value>(saved: Value) {
  const [draft, setDraft] = useState<Value | null>(null);
  return {
    shown: draft ?? saved,
    touched: draft !== null,
    edit: setDraft,
    /** Follows what is saved again, unless it was changed once more while the request ran. */
    drop: () => setDraft((latest) => (latest === draft ? null : latest)),
  };
}
