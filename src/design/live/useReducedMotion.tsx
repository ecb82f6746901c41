import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { ReducedMotionConfig, ReduceMotion, useReducedMotion as useReducedAtStart } from 'react-native-reanimated';

const ReducedMotionContext = createContext(false);

/** Whether the device asks for less motion, now. */
export const useReducedMotion = () => use(ReducedMotionContext);

/** The animation runtime reads the setting only once, at start. */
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
