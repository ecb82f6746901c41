import { useEffect, useState } from 'react';

import { shuffled } from '@/core/arrays';
import { useLive } from '@/design/live/useLive';

type Member = { pass: () => void; /** Wait after its turn. */ gap: number };

// One timer for all cards of the app: a screen on which several photos change at once is restless.
const members: Member[] = [];
let queue: Member[] = [];
let holder: Member | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Shows the items in turn. Of all cards in the app, only one changes at a time. */
export function useBaton<T>(items: readonly T[], gap: number, enabled = true): T | undefined {
  const [steps, setSteps] = useState(0);
  const [first, setFirst] = useState(items[0]);
  if (first !== items[0]) {
    // A recycled card starts with its first item.
    setFirst(items[0]);
    setSteps(0);
  }
  const live = useLive();
  const { length } = items;
  useEffect(() => {
    if (length < 2 || !live || !enabled) return;
    return join({ pass: () => setSteps((step) => step + 1), gap });
  }, [length, gap, live, enabled]);
  return items[steps % length];
}

function join(member: Member) {
  members.push(member);
  timer ??= setTimeout(handOn, member.gap);
  return () => {
    members.splice(members.indexOf(member), 1);
    if (holder === member) holder = undefined;
    if (members.length) return;
    clearTimeout(timer);
    timer = undefined;
  };
}

function handOn() {
  timer = undefined;
  queue = queue.filter((member) => members.includes(member));
  if (!queue.length) queue = shuffled(members);
  const next = queue.find(apart) ?? queue[0];
  if (!next) return;
  queue = queue.filter((member) => member !== next);
  holder = next;
  next.pass();
  timer = setTimeout(handOn, next.gap);
}

/** Whether a card isn't the one that has just changed or, if there are enough cards, one beside it. */
function apart(member: Member) {
  if (!holder || members.length < 4) return member !== holder;
  return Math.abs(members.indexOf(member) - members.indexOf(holder)) > 1;
}
