import { useRef, useState } from 'react';

/** Keeps a handler from running again while its promise is pending; the handler itself shows its failures. */
export function useGuard() {
  const [busy, setBusy] = useState(false);
  // A second press may come before the new state is rendered.
  const pending = useRef(false);

  const guard = (handler: () => unknown) => () => {
    if (pending.current) return;
    const result = handler();
    if (!isPromise(result)) return;
    pending.current = true;
    setBusy(true);
    const settle = () => {
      pending.current = false;
      setBusy(false);
    };
    result.then(settle, settle);
  };

  return { busy, guard };
}

const isPromise = (result: unknown): result is PromiseLike<unknown> =>
  typeof result === 'object' && result !== null && 'then' in result;
