import { useEffect, useEffectEvent } from 'react';

import type { ProductSummary } from '@/api/types/productSummary';
import { useFocusCheck } from '@/core/router';
import { factsOf, type HelperFacts } from '@/features/assistant/rules/helperFacts';

/** A stretch of the window, in points from its top. */
export type Band = { top: number; bottom: number };

export type Glance = { facts: HelperFacts; slug: string };
/** Null while the card can't be measured. */
type Place = () => Promise<Band | null>;

/** While somebody scrolls, the cards are measured no more often than this. */
const GLANCE_LOOK_MS = 150;

const spots = new Set<Glance & { place: Place }>();
const listeners = new Set<(glance: Glance) => void>();
let seen: Band;
let looking = false;

/** Offers a product card to the shopping helper's glances as long as it stands. */
export function useGlanceSpot(product: ProductSummary, place: Place) {
  const inFront = useFocusCheck();
  // On a phone the cards of a covered screen keep their places in the window.
  const measure = useEffectEvent(async () => (inFront() ? place() : null));

  useEffect(() => {
    const spot = { facts: factsOf(product), slug: product.slug, place: () => measure() };
    spots.add(spot);
    return () => void spots.delete(spot);
  }, [product]);
}

/** Hears of the card in the middle of what a scrolling screen shows. */
export function onGlance(listener: (glance: Glance) => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** For every scroll event: `band` is where the screen shows its content. */
export function noticeScroll(band: Band) {
  seen = band;
  if (looking || !listeners.size) return;
  looking = true;
  setTimeout(() => {
    looking = false;
    void look(seen);
  }, GLANCE_LOOK_MS);
}

async function look(band: Band) {
  const placed = await Promise.all(
    [...spots].map(async (spot) => ({ spot, box: await spot.place().catch(() => null) })),
  );
  const nearest = nearestTheMiddle(placed, band);
  if (nearest) listeners.forEach((one) => one({ facts: nearest.facts, slug: nearest.slug }));
}

/** Only cards whose own middle is in sight count; of two that are equally near, the first. */
function nearestTheMiddle<Spot>(placed: { spot: Spot; box: Band | null }[], band: Band) {
  let nearest: Spot | null = null;
  let least = Infinity;
  for (const { spot, box } of placed) {
    const middle = box ? middleOf(box) : NaN;
    const away = Math.abs(middle - middleOf(band));
    if (!(middle >= band.top && middle <= band.bottom && away < least)) continue;
    nearest = spot;
    least = away;
  }
  return nearest;
}

const middleOf = ({ top, bottom }: Band) => (top + bottom) / 2;
