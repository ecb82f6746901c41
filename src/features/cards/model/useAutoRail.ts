import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { useLive } from '@/design/live/useLive';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import type { ScrollHandler } from '@/design/rows/scrolling';
import { motion } from '@/design/tokens/motion';
import { useRailSight } from '@/features/cards/model/useRailSight';
import { untilBeat } from '@/features/cards/rules/railBeats';
import { leadAt, nextLead } from '@/features/cards/rules/railPlaces';

/** In points: a scroll that ends this close to its target has arrived. */
const ARRIVED = 2;

/** Scrolls a rail card by card by itself. `beat` keeps it from moving together with other rails; spread `rail` onto a `Rail`. */
export function useAutoRail(items: readonly unknown[], stride: number, onLead?: (index: number) => void, beat = 0) {
  const { spot, shown, follow, near, inSight } = useRailSight(stride);
  const live = useLive();
  const reduced = useReducedMotion();
  const [lead, setLead] = useState(0);
  const [dragging, setDragging] = useState(false);
  const ref = useRef<ScrollView>(null);
  const limit = useRef(Infinity);
  /** The target of an automatic scroll. Until it is reached, the scroll position doesn't change the lead. */
  const target = useRef<number | null>(null);
  const count = items.length;
  const idle = !dragging && count > 1 && live && !reduced && shown;

  const leadWith = (index: number) => {
    if (index === lead) return;
    setLead(index);
    onLead?.(index);
  };

  const advance = useEffectEvent(() => {
    const { index, offset } = nextLead(lead, count, stride, limit.current);
    leadWith(index);
    target.current = offset;
    ref.current?.scrollTo({ x: offset, animated: true });
  });
  useEffect(() => {
    if (!idle) return;
    const timer = setTimeout(advance, untilBeat(beat, motion.dwell.rail));
    return () => clearTimeout(timer);
  }, [idle, lead, count, beat]);

  const onScroll: ScrollHandler = ({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
    limit.current = Math.max(0, contentSize.width - layoutMeasurement.width);
    follow(contentOffset.x, layoutMeasurement.width);
    if (target.current === null) leadWith(leadAt(contentOffset.x, count, stride));
    else if (Math.abs(contentOffset.x - target.current) < ARRIVED) target.current = null;
  };
  const onDragStart = () => {
    target.current = null;
    setDragging(true);
  };

  return {
    lead,
    spot,
    near,
    inSight,
    rail: { ref, stride, onScroll, onDragStart, onDragEnd: () => setDragging(false) },
  };
}
