import { router } from 'expo-router';

import { useNavigationGuard } from '@/shell/navigation/useNavigationGuard';
import { useReach } from '@/shell/navigation/useReach';

/** Returns a function that goes back, or to `fallback` if there is no page to go back to. */
export function useBack(fallback: string) {
  const once = useNavigationGuard();
  const reach = useReach();
  return () => once(() => (router.canGoBack() ? router.back() : reach(fallback)));
}
