import { usePathname, useSegments } from 'expo-router';
import { NavigationContext } from 'expo-router/react-navigation';
import { useContext, useEffect, useRef, useSyncExternalStore } from 'react';

/** Whether the screen around is the one in front; what stands outside of any screen always is. */
export function useIsFocused() {
  const screen = useContext(NavigationContext);

  const subscribe = (changed: () => void) => {
    const ends = [screen?.addListener('focus', changed), screen?.addListener('blur', changed)];
    return () => ends.forEach((end) => end?.());
  };
  return useSyncExternalStore(subscribe, () => screen?.isFocused() ?? true);
}

/** Tells the same at the moment of asking, also of a screen that has gone and is drawn no more. */
export function useFocusCheck() {
  // The compiler passes over a hook that only calls `use`, and a new function here would draw whole pages anew.
  const screen = useContext(NavigationContext);
  return () => screen?.isFocused() ?? true;
}

/** The open path, without its query. */
export { usePathname as usePath } from 'expo-router';

/** The same with its query: by it one comes back to just what is open. */
export { useUnstableGlobalHref as useFullPath } from 'expo-router';

/** Tells what is open when something is pressed; whoever needs it only then isn't drawn anew with every step. */
export function useGetRoute() {
  const path = usePathname();
  const folders: string[] = useSegments();
  const now = useRef({ path, folders });
  useEffect(() => {
    now.current = { path, folders };
  }, [path, folders]);
  return () => now.current;
}
