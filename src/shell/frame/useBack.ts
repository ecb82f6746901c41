import { router } from 'expo-router';

import { useOnce } from '@/shell/navigation/useOnce';
import { useReach } from '@/shell/navigation/useReach';

/** Returns a function that goes back, or to `fallback` if there is no page to go back to. */
export function useBack(fallback: string) {
  const once = useOnce();
  const reach = useReach();
  return () => once(() => (router.canGoBack() ? router.back() : reach(fallback)));
}
