import { usePathname, useSegments } from 'expo-router';
import { NavigationContext } from 'expo-router/react-navigation';
import { useContext, useEffect, useRef, useSyncExternalStore } from 'react';

/** Whether the surrounding screen is in front. Always true outside of a screen. */
export function useIsFocused() {
  const screen = useContext(NavigationContext);

  const subscribe = (changed: () => void) => {
    const ends = [screen?.addListener('focus', changed), screen?.addListener('blur', changed)];
    return () => ends.forEach((end) => end?.());
  };
  return useSyncExternalStore(subscribe, () => screen?.isFocused() ?? true);
}

/** Returns a function that says the same at the moment of the call, also after the screen has unmounted. */
export function useFocusCheck() {
  // Not `use`: the React Compiler skips a hook that calls nothing else, and a new function would re-render whole pages.
  const screen = useContext(NavigationContext);
  return () => screen?.isFocused() ?? true;
}

/** The open path, without its query. */
export { usePathname as usePath } from 'expo-router';

/** The open path with its query, to come back to. */
export { useUnstableGlobalHref as useFullPath } from 'expo-router';

/** Returns a function that gives the open route, for event handlers: it stays the same, so navigating re-renders nothing. */
export function useGetRoute() {
  const path = usePathname();
  const folders: string[] = useSegments();
  const route = useRef({ path, folders });
  useEffect(() => {
    route.current = { path, folders };
  }, [path, folders]);
  return () => route.current;
}
