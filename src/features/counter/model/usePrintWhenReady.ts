import { useEffect, useEffectEvent } from 'react';

/** Its card and the till may watch the same document. */
const printed = new Set<string>();

/** Prints each document once, as soon as it is ready; one that fails to print is left to the button. */
export function usePrintWhenReady(documentId: string, ready: boolean, print: () => void) {
  const start = useEffectEvent(print);

  useEffect(() => {
    if (!ready || printed.has(documentId)) return;
    printed.add(documentId);
    start();
  }, [documentId, ready]);
}
