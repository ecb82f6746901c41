import { router } from 'expo-router';

import type { SessionUser } from '@/core/session/createSession';
import { roleHome } from '@/shell/access';

/** Closes whatever is open and starts anew at the account's own home. */
export function goToRoleHome(user: SessionUser) {
  if (router.canDismiss()) router.dismissAll();
  router.replace(roleHome(user));
}
