import { router } from 'expo-router';

import { useOnce } from '@/shell/navigation/useOnce';
import { useReach } from '@/shell/navigation/useReach';

/** Goes back, or to `fallback` from a page that was opened by its address. */
export function useBack(fallback: string) {
  const once = useOnce();
  const reach = useReach();
  return () => once(() => (router.canGoBack() ? router.back() : reach(fallback)));
}
