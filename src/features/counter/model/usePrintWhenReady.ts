import { useEffect, useEffectEvent, useRef } from 'react';

/** Prints each document once, as soon as it is ready; one that fails to print is left to the button. */
export function usePrintWhenReady(documentId: string, ready: boolean, print: () => void) {
  const printed = useRef('');
  const start = useEffectEvent(print);

  useEffect(() => {
    if (!ready || printed.current === documentId) return;
    printed.current = documentId;
    start();
  }, [documentId, ready]);
}
