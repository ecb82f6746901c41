import { ProfileScreen } from '@/features/account/screens/ProfileScreen';
import { goToRoleHome } from '@/shell/goToRoleHome';
import { Page } from '@/shell/Page';
import { HOME_PATH } from '@/shell/paths';
import { startAt } from '@/shell/startAt';
import { useGuardedRouter } from '@/shell/useGuardedRouter';

export default function ProfileRoute() {
  const { push } = useGuardedRouter();
  return (
    <Page at="/profile">
      {(place) => <ProfileScreen {...place} onOpen={push} onPanel={goToRoleHome} onClosed={() => startAt(HOME_PATH)} />}
    </Page>
  );
}
