import { useEffect, useEffectEvent, useState } from 'react';

import { FOR_YOU_SHELF } from '@/features/catalogue/rules/shelves';

type Visit = {
  /** Grows with each followed link. */
  number: number;
  linked: string | undefined;
  picked?: string;
};

/**
 * The open shelf: the one in the page's address, until the customer picks another. `onPicked` writes that one into the
 * address. Any other change of the address comes from a link and begins a new visit.
 */
export function usePickedShelf(linked: string | undefined, onPicked: (shelf: string) => void) {
  const [visit, setVisit] = useState<Visit>({ number: 0, linked });
  const { picked } = visit;

  if (linked !== visit.linked) {
    // Coming back by the tab bar gives an address without a shelf: the customer's last choice stays.
    const stays = picked !== undefined && (linked === picked || linked === undefined);
    setVisit(stays ? { ...visit, linked } : { number: visit.number + 1, linked });
  }

  const write = useEffectEvent(onPicked);
  useEffect(() => {
    if (picked !== undefined && picked !== linked) write(picked);
  }, [picked, linked]);

  return {
    shelf: picked ?? linked ?? FOR_YOU_SHELF,
    visit: visit.number,
    pick: (shelf: string) => setVisit((now) => ({ ...now, picked: shelf })),
  };
}
