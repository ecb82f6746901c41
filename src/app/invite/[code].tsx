import { keptInAPanel } from '@/core/session/roles';
import { useSession } from '@/core/session/SessionProvider';
import { InviteScreen } from '@/features/rewards/screens/InviteScreen';
import { goToRoleHome } from '@/shell/navigation/goToRoleHome';
import { HOME_PATH, joinHref } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { useParam } from '@/shell/navigation/useParam';
import { Page } from '@/shell/Page';

export default function InviteRoute() {
  const { replace, dismissTo } = useGuardedRouter();
  const { user } = useSession();
  const [code = ''] = useParam('code');
  const goHome = () => (user && keptInAPanel(user.role) ? goToRoleHome(user) : dismissTo(HOME_PATH));

  return (
    <Page at="/invite/[code]">
      {() => <InviteScreen key={code} code={code} onSignIn={() => replace(joinHref(HOME_PATH))} onHome={goHome} />}
    </Page>
  );
}
