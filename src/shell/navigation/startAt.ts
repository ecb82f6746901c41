import { router } from 'expo-router';

/** Closes all pages and opens `path`. */
export function startAt(path: string) {
  if (router.canDismiss()) router.dismissAll();
  router.replace(path);
}
