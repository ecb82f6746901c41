import { useEffect, useEffectEvent } from 'react';

/** Shared, since the voucher's card and the till may both wait for the same document. */
const printed = new Set<string>();

/** Prints each document once, as soon as it is ready. After a failure the cashier prints it with the button. */
export function usePrintWhenReady(documentId: string, ready: boolean, print: () => void) {
  const start = useEffectEvent(print);

  useEffect(() => {
    if (!ready || printed.has(documentId)) return;
    printed.add(documentId);
    start();
  }, [documentId, ready]);
}
