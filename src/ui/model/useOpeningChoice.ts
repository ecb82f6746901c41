import { useState } from 'react';

/**
 * A choice that starts with the first proposal to arrive. Later proposals are ignored. An empty string also counts as
 * chosen.
 */
export function useOpeningChoice<Value extends string>(proposal: Value | undefined, fallback: Value) {
  const [opened, open] = useState<Value>();
  const [chosen, choose] = useState<Value>();
  if (opened === undefined && proposal !== undefined) open(proposal);
  const value = chosen ?? opened ?? proposal;
  return { value: value ?? fallback, chosen, settled: value !== undefined, choose };
}
