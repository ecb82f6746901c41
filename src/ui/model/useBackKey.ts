import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Takes the phone's back key, or a browser's way back and Escape, for as long as it is active. */
export function useBackKey(active: boolean, onBack: () => void) {
  const back = useEffectEvent(onBack);
  useEffect(() => {
    if (!active) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      back();
      return true;
    });
    return () => subscription.remove();
  }, [active]);
}

/** Only a browser has to be told. */
export const closeOverlaysOnBack = () => {};
