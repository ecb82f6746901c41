import { useRef, useState } from 'react';

/** Ignores further calls of a handler while its promise is pending. The handler has to show its own failures. */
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
