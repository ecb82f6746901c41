import { useState } from 'react';

import { paymentAmounts, startedPayment } from '@/features/courier/rules/doorPayment';

export type DoorPayment = ReturnType<typeof useDoorPayment>;

/** What a courier collects at a door. The amount due is fixed by `start`; the cash limit may load later. */
export function useDoorPayment(cashLimit: string | undefined) {
  const [typed, setTyped] = useState({ dueCents: 0, cash: '', seenCents: 0 });
  const amounts = paymentAmounts(typed, cashLimit);
  return {
    ...amounts,
    cashLimit,
    cash: typed.cash,
    setCash: (cash: string) => setTyped((last) => ({ ...last, cash })),
    setSeen: (seen: boolean) => setTyped((last) => ({ ...last, seenCents: seen ? amounts.transferCents : 0 })),
    start: (due: string | null | undefined) => setTyped(startedPayment(due, cashLimit)),
  };
}
