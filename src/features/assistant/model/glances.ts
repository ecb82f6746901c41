import { useEffect, useEffectEvent } from 'react';

import type { ProductSummary } from '@/api/types/productSummary';
import { useFocusCheck } from '@/core/router';
import { factsOf, type HelperFacts } from '@/features/assistant/rules/helperFacts';

/** A horizontal band of the window, in points from its top. */
export type Band = { top: number; bottom: number };

export type Glance = { facts: HelperFacts; slug: string };
/** Measures a card in the window; null if that isn't possible. */
type Place = () => Promise<Band | null>;

/** The least time between two measurements of the cards while somebody scrolls. */
const GLANCE_LOOK_MS = 150;

const spots = new Set<Glance & { place: Place }>();
const listeners = new Set<(glance: Glance) => void>();
let latestBand: Band;
let scheduled = false;

/** Registers a mounted product card, so that the shopping assistant can comment on it when somebody scrolls past. */
export function useGlanceSpot(product: ProductSummary, place: Place) {
  const inFront = useFocusCheck();
  // On a phone, the cards of a screen behind another one still measure as if they were visible.
  const measure = useEffectEvent(async () => (inFront() ? place() : null));

  useEffect(() => {
    const spot = { facts: factsOf(product), slug: product.slug, place: () => measure() };
    spots.add(spot);
    return () => void spots.delete(spot);
  }, [product]);
}

/** Subscribes to the product card that is in the middle of the screen after each scroll. Returns the unsubscribe function. */
export function onGlance(listener: (glance: Glance) => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Called with every scroll event; `band` is the part of the window between the screen's bars. */
export function noticeScroll(band: Band) {
  latestBand = band;
  if (scheduled || !listeners.size) return;
  scheduled = true;
  setTimeout(() => {
    scheduled = false;
    void announceMiddleCard(latestBand);
  }, GLANCE_LOOK_MS);
}

async function announceMiddleCard(band: Band) {
  const placed = await Promise.all(
    [...spots].map(async (spot) => ({ spot, box: await spot.place().catch(() => null) })),
  );
  const nearest = nearestTheMiddle(placed, band);
  if (nearest) listeners.forEach((one) => one({ facts: nearest.facts, slug: nearest.slug }));
}

/** Skips cards whose own middle is outside the band. */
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
