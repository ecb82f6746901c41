import { router } from 'expo-router';

/** Closes whatever is open and starts anew. */
export function startAt(path: string) {
  if (router.canDismiss()) router.dismissAll();
  router.replace(path);
}
