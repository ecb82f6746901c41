import { router } from 'expo-router';

import { useNavigationGuard } from '@/shell/navigation/useNavigationGuard';

/** The router for buttons: a double tap opens one page. */
export function useGuardedRouter() {
  const once = useNavigationGuard();
  return {
    ...router,
    push: (href: string) => once(() => router.push(href)),
    navigate: (href: string) => once(() => router.navigate(href)),
    replace: (href: string) => once(() => router.replace(href)),
    dismissTo: (href: string) => once(() => router.dismissTo(href)),
    back: () => once(router.back),
  };
}
