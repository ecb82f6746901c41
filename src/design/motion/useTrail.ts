import { useState } from 'react';

/** A value and the one before it. */
export function useTrail<T>(now: T): { now: T; before: T | undefined } {
  const [trail, setTrail] = useState<{ now: T; before: T | undefined }>({ now, before: undefined });
  if (Object.is(trail.now, now)) return trail;
  const moved = { now, before: trail.now };
  setTrail(moved);
  return moved;
}
