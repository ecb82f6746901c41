import { useState } from 'react';

/** A temporary password, which the server sends only once, with its owner's name or e-mail. */
export type HandedPassword = { owner: string; password: string };

/** A queue of temporary passwords: each is shown until it is closed. */
export function useHandedPasswords() {
  const [waiting, setWaiting] = useState<HandedPassword[]>([]);
  const [shown] = waiting;
  return {
    shown,
    hand: (handed: HandedPassword) => setWaiting((all) => [...all, handed]),
    forget: () => setWaiting((all) => all.filter((one) => one !== shown)),
  };
}
