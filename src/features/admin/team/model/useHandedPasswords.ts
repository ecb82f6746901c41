import { useState } from 'react';

/** A password that the backend tells only once, with the name or address of whose it is. */
export type HandedPassword = { owner: string; password: string };

/** Holds passwords until they have been shown; one that comes while another is on view waits for its turn. */
export function useHandedPasswords() {
  const [waiting, setWaiting] = useState<HandedPassword[]>([]);
  const [shown] = waiting;
  return {
    shown,
    hand: (handed: HandedPassword) => setWaiting((all) => [...all, handed]),
    forget: () => setWaiting((all) => all.filter((one) => one !== shown)),
  };
}
