import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { ReducedMotionConfig, ReduceMotion, useReducedMotion as useReducedAtStart } from 'react-native-reanimated';

const ReducedMotionContext = createContext(false);

/** Whether reduced motion is switched on in the device's settings. */
export const useReducedMotion = () => use(ReducedMotionContext);

/** Follows the device's setting for reduced motion, which Reanimated reads only at start. */
export function MotionSetting({ children }: { children: ReactNode }) {
  const atStart = useReducedAtStart();
  const [reduced, setReduced] = useState(atStart);
  useEffect(() => {
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
    return () => subscription.remove();
  }, []);
  return (
    <ReducedMotionContext value={reduced}>
      {reduced !== atStart && <ReducedMotionConfig mode={reduced ? ReduceMotion.Always : ReduceMotion.Never} />}
      {children}
    </ReducedMotionContext>
  );
}
