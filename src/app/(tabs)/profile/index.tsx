import { ProfileScreen } from '@/features/account/screens/ProfileScreen';
import { goToRoleHome } from '@/shell/navigation/goToRoleHome';
import { HOME_PATH } from '@/shell/navigation/paths';
import { startAt } from '@/shell/navigation/startAt';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function ProfileRoute() {
  const { push } = useGuardedRouter();
  return (
    <Page at="/profile">
      {(place) => <ProfileScreen {...place} onOpen={push} onPanel={goToRoleHome} onClosed={() => startAt(HOME_PATH)} />}
    </Page>
  );
}
