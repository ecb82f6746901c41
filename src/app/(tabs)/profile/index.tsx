import { ProfileScreen } from '@/features/account/screens/ProfileScreen';
import { goToRoleHome } from '@/shell/navigation/goToRoleHome';
import { HOME_PATH } from '@/shell/navigation/paths';
import { resetTo } from '@/shell/navigation/resetTo';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function ProfileRoute() {
  const { push } = useGuardedRouter();
  return (
    <Page at="/profile">
      {(place) => <ProfileScreen {...place} onOpen={push} onPanel={goToRoleHome} onClosed={() => resetTo(HOME_PATH)} />}
    </Page>
  );
}
