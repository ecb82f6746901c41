import { useState } from 'react';

import { doorAmounts, startedDoor } from '@/features/courier/rules/doorPayment';

export type DoorPayment = ReturnType<typeof useDoorPayment>;

/** What the courier collects at one door. The amount due is taken once; the limit counts as soon as it is known. */
export function useDoorPayment(cashLimit: string | undefined) {
  const [door, setDoor] = useState({ dueCents: 0, cash: '', seen: false });
  return {
    ...doorAmounts(door, cashLimit),
    cashLimit,
    cash: door.cash,
    seen: door.seen,
    setCash: (cash: string) => setDoor((was) => ({ ...was, cash })),
    setSeen: (seen: boolean) => setDoor((was) => ({ ...was, seen })),
    start: (due: string | null | undefined) => setDoor(startedDoor(due, cashLimit)),
  };
}
