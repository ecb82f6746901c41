import { useEffect } from 'react';

import type { createStore } from '@/core/createStore';

/** Keeps something in a line, behind what came earlier, for as long as it wants to stand there. */
export function useStanding<T>(line: ReturnType<typeof createStore<readonly T[]>> | undefined, one: T, wants: boolean) {
  useEffect(() => {
    if (!line || !wants) return;
    line.set([...line.get(), one]);
    return () => {
      const first = line.get().indexOf(one);
      line.set(line.get().filter((_, place) => place !== first));
    };
  }, [line, one, wants]);
}
