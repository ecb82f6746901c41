import { useEffect, useEffectEvent, useState } from 'react';

import { FOR_YOU_SHELF } from '@/features/catalogue/rules/shelves';

type Visit = {
  /** Counts the links that were followed. */
  number: number;
  linked: string | undefined;
  picked?: string;
};

/**
 * The shelf on view: the one that the page's address names, until the shopper picks another, which `onPicked` writes
 * into the address. Every other change of the address is a link, and begins a new visit.
 */
export function usePickedShelf(linked: string | undefined, onPicked: (shelf: string) => void) {
  const [visit, setVisit] = useState<Visit>({ number: 0, linked });
  const { picked } = visit;

  if (linked !== visit.linked) {
    // The tab bar comes back without naming a shelf, which leaves the shopper's own pick as it was.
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
