import { useState } from 'react';

import { doorAmounts, startedDoor } from '@/features/courier/rules/doorPayment';

export type DoorPayment = ReturnType<typeof useDoorPayment>;

/** What the courier collects at one door. The amount due is taken once; the limit counts as soon as it is known. */
export function useDoorPayment(cashLimit: string | undefined) {
  const [door, setDoor] = useState({ dueCents: 0, cash: '', seenCents: 0 });
  const amounts = doorAmounts(door, cashLimit);
  return {
    ...amounts,
    cashLimit,
    cash: door.cash,
    setCash: (cash: string) => setDoor((was) => ({ ...was, cash })),
    setSeen: (seen: boolean) => setDoor((was) => ({ ...was, seenCents: seen ? amounts.transferCents : 0 })),
    start: (due: string | null | undefined) => setDoor(startedDoor(due, cashLimit)),
  };
}
