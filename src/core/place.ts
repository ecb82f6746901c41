import { NavigationContext } from 'expo-router/react-navigation';
import { use, useSyncExternalStore } from 'react';

/** Whether the screen around is the one in front; what stands outside of any screen always is. */
export function useInFront() {
  const screen = use(NavigationContext);

  const subscribe = (changed: () => void) => {
    const ends = [screen?.addListener('focus', changed), screen?.addListener('blur', changed)];
    return () => ends.forEach((end) => end?.());
  };
  return useSyncExternalStore(subscribe, () => screen?.isFocused() ?? true);
}

/** The open path, without its query. */
export { usePathname as usePath } from 'expo-router';
