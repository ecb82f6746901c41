import { useState } from 'react';

/** Opens on the first proposal that becomes known, and keeps that until the user chooses; an empty text is a choice too. */
export function useOpeningChoice<Value extends string>(proposal: Value | undefined, fallback: Value) {
  const [opened, open] = useState<Value>();
  const [chosen, choose] = useState<Value>();
  if (opened === undefined && proposal !== undefined) open(proposal);
  const value = chosen ?? opened ?? proposal;
  return { value: value ?? fallback, chosen, settled: value !== undefined, choose };
}
