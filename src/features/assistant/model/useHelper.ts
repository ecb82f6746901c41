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
/** The quiet after the first card that comes by, and the least between two glances. */
const GLANCE_FIRST_MS = 5000;
const GLANCE_EVERY_MS = 20_000;

// The helpers of all screens share these until the app ends.
const visited = createStore<readonly string[]>([]);
const dismissed = createStore(false);

/** A remark belongs to the spotlight that it was said on; cheers and glances to none. */
type Said = { line: HelperRemark; on?: Spotlight };
type Say = (said: Said) => void;

/** What the shopping helper of one screen says, and when; it is silent while `busy` with a question. */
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

  const quiet = () => dismissed.set(true);

  /** For a tap on a line; gives the search for look-alikes that it has offered. */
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

/** What a cart holds when it has loaded is nothing that was added. */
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

/** Gives the way to call it off. */
function after(wait: number, work: () => void) {
  const timer = setTimeout(work, wait);
  return () => clearTimeout(timer);
}
