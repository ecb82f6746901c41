import { useRef, useState } from 'react';

/** Keeps a handler from running again while the promise it gave is pending; showing its failure is its own affair. */
export function useGuard() {
  const [busy, setBusy] = useState(false);
  // The state alone would let a second press through before it is drawn.
  const pending = useRef(false);

  const settle = () => {
    pending.current = false;
    setBusy(false);
  };

  const guard = (handler: () => unknown) => () => {
    if (pending.current) return;
    const result = handler();
    if (!isPromise(result)) return;
    pending.current = true;
    setBusy(true);
    result.then(settle, settle);
  };

  return { busy, guard };
}

const isPromise = (result: unknown): result is PromiseLike<unknown> =>
  typeof result === 'object' && result !== null && 'then' in result;
