import { router } from 'expo-router';

/** Closes all pages and opens `path`. */
export function resetTo(path: string) {
  if (router.canDismiss()) router.dismissAll();
  router.replace(path);
}
