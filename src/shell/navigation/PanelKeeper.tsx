import { useEffect } from 'react';

import { usePath } from '@/core/place';
import { leavesItsPanel } from '@/core/session/roles';
import { useSession } from '@/core/session/SessionProvider';
import { accountKind } from '@/shell/navigation/accountKind';
import { goToRoleHome } from '@/shell/navigation/goToRoleHome';

/** Keeps stores and couriers inside their panels, whatever path they reach. It stands beside the screens. */
export function PanelKeeper() {
  const { user } = useSession();
  const path = usePath();
  const strayed = user && accountKind(user) !== 'panel' && leavesItsPanel(user.role, path) ? user : null;

  useEffect(() => {
    if (strayed) goToRoleHome(strayed);
  }, [strayed, path]);

  return null;
}
