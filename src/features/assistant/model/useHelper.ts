import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { usePath } from '@/core/router';
import { useSession } from '@/core/session/SessionProvider';
import { createStore, useStore } from '@/core/storage/createStore';
import { type Glance, onGlance } from '@/features/assistant/model/glances';
import { type Spotlight, useSpotlight } from '@/features/assistant/model/spotlight';
import { cheerFor, glanceAt, type HelperRemark, remarkFor, shouldNudge } from '@/features/assistant/rules/remarks';
import { useCart } from '@/features/cart/model/CartProvider';

const REMARK_AFTER_MS = 8000;
const REMARK_FOR_MS = 4000;
const CHEER_AFTER_MS = 600;
/** No glance within this time of the first scroll, nor of the last glance. */
const GLANCE_FIRST_MS = 5000;
const GLANCE_EVERY_MS = 20_000;

// Shared by the assistants of all screens until the app ends: the paths that were open, and whether it was dismissed.
const visited = createStore<readonly string[]>([]);
const dismissed = createStore(false);

/** A remark disappears with the subject that it is about; cheers and glances are about none. */
type Said = { line: HelperRemark; on?: Spotlight };
type Say = (said: Said) => void;

/**
 * What the shopping assistant (the "helper") says, and when: a remark on the screen's subject (its "spotlight"), a cheer
 * when something is added to the cart, and a glance at a product card while somebody scrolls. It says nothing while its
 * question sheet is open (`busy`).
 */
export function useHelper(busy: boolean) {
  const spotlight = useSpotlight();
  const { count } = useCart();
  const places = usePlacesVisited();
  const [said, say] = useState<Said>();
  useCheers(say);
  useGlances(say, busy || spotlight !== null);

  useEffect(() => {
    const line = spotlight && remarkFor(spotlight.subject, Math.random());
    if (line) return after(REMARK_AFTER_MS, () => say({ line, on: spotlight }));
  }, [spotlight]);

  useEffect(() => said && after(REMARK_FOR_MS, () => say(undefined)), [said]);

  // A customer who has filled a cart isn't asked whether she knows what to buy when her order empties it.
  useEffect(() => {
    if (count > 0) dismissed.set(true);
  }, [count]);

  const quiet = () => dismissed.set(true);

  /** Does what a tapped line offers. Returns a search, if it offers similar products. */
  const answer = ({ action }: HelperRemark) => {
    say(undefined);
    if (action === 'proceed') spotlight?.proceed();
    if (action !== 'alternatives' || spotlight?.subject.kind !== 'product') return null;
    quiet();
    return { question: spotlight.subject.facts.name, besides: spotlight.subject.facts.id };
  };

  return {
    speaking: said && !busy && (!said.on || said.on === spotlight) ? said.line : undefined,
    nudging: shouldNudge(places, count, useStore(dismissed)),
    quiet,
    answer,
  };
}

function usePlacesVisited() {
  const path = usePath();
  useEffect(() => {
    if (!visited.get().includes(path)) visited.set([...visited.get(), path]);
  }, [path]);
  return useStore(visited).length;
}

/** The first count after loading is only a baseline: nothing was added. */
function useCheers(say: Say) {
  const { count, loading: isLoading } = useCart();
  const { status } = useSession();
  const last = useRef(Infinity);

  useEffect(() => {
    const loading = isLoading || status === 'loading';
    const line = !loading && count > last.current && cheerFor(Math.random());
    last.current = loading ? Infinity : count;
    if (line) return after(CHEER_AFTER_MS, () => say({ line }));
  }, [count, isLoading, status, say]);
}

function useGlances(say: Say, occupied: boolean) {
  const next = useRef<{ at: number; slug?: string; key?: string }>(null);

  const glance = useEffectEvent(({ facts, slug }: Glance) => {
    const now = Date.now();
    const clock = next.current ?? { at: now + GLANCE_FIRST_MS };
    next.current = clock;
    if (occupied || now < clock.at || slug === clock.slug) return;
    const line = glanceAt(facts, slug, Math.random(), clock.key);
    next.current = { at: now + GLANCE_EVERY_MS * (1 + Math.random()), slug, key: line.key };
    say({ line });
  });
  useEffect(() => onGlance((card) => glance(card)), []);
}

/** Returns the function that cancels the timer, for use as an effect's clean-up. */
function after(wait: number, work: () => void) {
  const timer = setTimeout(work, wait);
  return () => clearTimeout(timer);
}
