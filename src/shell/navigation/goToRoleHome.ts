import type { SessionUser } from '@/core/session/createSession';
import { roleHome } from '@/shell/navigation/access';
import { resetTo } from '@/shell/navigation/resetTo';

export const goToRoleHome = (user: SessionUser) => resetTo(roleHome(user));
