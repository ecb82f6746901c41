/*
 * Passes what `roleHome` gives for the user straight on to `startAt`.
 */
import type { SessionUser } from '@/core/session/createSession';
import { roleHome } from '@/shell/access';
import { startAt } from '@/shell/startAt';

export const goToRoleHome = (user: SessionUser) => startAt(roleHome(user));
