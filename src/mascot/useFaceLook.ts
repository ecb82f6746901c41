import { useEffect, useState } from 'react';

import { cubicBezier } from '@/design/motion/timing';
import { fadeHex } from '@/mascot/colors';
import type { FaceOptions, PosedFace } from '@/mascot/face';
import { lerpPose } from '@/mascot/pose';

type FaceLook = Pick<PosedFace, 'pose' | 'fill'>;

/** The transition to a new expression. It is over when `progress` is 1. */
type Glide = { identity: string; from: FaceLook; to: FaceLook; progress: number };

const INTO_A_MOOD = { duration: 300, ease: cubicBezier([0.45, 0.05, 0.5, 1]) };
const BACK_TO_NEUTRAL = { duration: 400, ease: cubicBezier([0.42, 0, 0.58, 1]) };

/** The current pose and colours of a face. A new expression is animated, another person's face isn't. */
export function useFaceLook({ pose, fill, expr }: PosedFace, name: string, options: FaceOptions): FaceLook {
  const identity = JSON.stringify([name, { ...options, expression: null }]);
  const target = { pose, fill };
  const [glide, setGlide] = useState<Glide>({ identity, from: target, to: target, progress: 1 });
  const { duration, ease } = expr ? INTO_A_MOOD : BACK_TO_NEUTRAL;
  const look = lookBetween(glide.from, glide.to, ease(glide.progress));

  if (glide.identity !== identity) {
    setGlide({ identity, from: target, to: target, progress: 1 });
  } else if (JSON.stringify(glide.to) !== JSON.stringify(target)) {
    setGlide({ identity, from: look, to: target, progress: 0 });
  }

  const { from, to } = glide;
  useEffect(() => {
    if (from === to) return;
    let start = 0;
    const step = (now: number) => {
      if (!start) start = now;
      const progress = Math.min(1, (now - start) / duration);
      setGlide((current) => (current.to === to ? { ...current, progress } : current));
      if (progress < 1) frame = requestAnimationFrame(step);
    };
    let frame = requestAnimationFrame(step);
    return () => cancelAnimationFrame(frame);
  }, [from, to, duration]);

  return look;
}

function lookBetween(from: FaceLook, to: FaceLook, share: number): FaceLook {
  if (share === 1) return to;
  return {
    pose: lerpPose(from.pose, to.pose, share),
    fill: { head: fadeHex(from.fill.head, to.fill.head, share), eye: fadeHex(from.fill.eye, to.fill.eye, share) },
  };
}
