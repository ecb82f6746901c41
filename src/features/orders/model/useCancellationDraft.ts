import { useState } from 'react';

export type CancellationTarget = { kind: 'order' } | { kind: 'slice'; suborderId: string; vendorName: string };

/** The fields of the sheet that cancels an order, or one store's part of it. */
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
    /** Keeps reason and note, which are still visible while the sheet slides away. */
    close: () => setTarget(null),
    reasonId,
    setReasonId,
    note,
    setNote,
    incomplete,
    body: incomplete ? null : { reason_id: reasonId, note: note.trim() || null },
  };
}
