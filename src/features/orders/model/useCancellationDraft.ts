import { useState } from 'react';

export type CancellationTarget = { kind: 'order' } | { kind: 'slice'; suborderId: string; vendorName: string };

/** What is about to be cancelled, and why. */
export function useCancellationDraft() {
  const [target, setTarget] = useState<CancellationTarget | null>(null);
  const [reasonId, setReasonId] = useState('');
  const [note, setNote] = useState('');
  const incomplete = !target || !reasonId;

  return {
    target,
    open(picked: CancellationTarget) {
      setTarget(picked);
      setReasonId('');
      setNote('');
    },
    /** Reason and note stay, so that the sheet doesn't empty itself while it leaves. */
    close: () => setTarget(null),
    reasonId,
    setReasonId,
    note,
    setNote,
    incomplete,
    body: incomplete ? null : { reason_id: reasonId, note: note.trim() || null },
  };
}
