import { type RefObject, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';

import { spacing } from '@/design/tokens/scales';

type Section = RefObject<View | null>;

/** Scrolls a screen to a section of its `stack`, which is measured then: a browser doesn't tell when one moves. */
export function useSectionReveal() {
  const stack = useRef<View>(null);
  const [asked, setAsked] = useState<{ section: Section }>();
  const [reveal, setReveal] = useState<{ at: number; turn: number }>();

  // Only once the failure is drawn, which may move the sections.
  useEffect(() => {
    if (!stack.current) return;
    asked?.section.current?.measureLayout(stack.current, (_, top) =>
      setReveal((former) => ({ at: Math.max(0, top - spacing.lg), turn: (former?.turn ?? 0) + 1 })),
    );
  }, [asked]);

  return { reveal, stack, scrollToSection: (section: Section) => setAsked({ section }) };
}
