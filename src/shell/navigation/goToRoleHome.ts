import type { SessionUser } from '@/core/session/createSession';
import { roleHome } from '@/shell/navigation/access';
import { startAt } from '@/shell/navigation/startAt';

export const goToRoleHome = (user: SessionUser) => startAt(roleHome(user));
