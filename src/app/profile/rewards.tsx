import { RewardsScreen } from '@/features/rewards/screens/RewardsScreen';
import { SIGN_IN_PATH } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { Page } from '@/shell/Page';

export default function ProfileRewardsRoute() {
  const { push } = useGuardedRouter();
  return (
    <Page at="/profile/rewards">{(place) => <RewardsScreen {...place} onSignIn={() => push(SIGN_IN_PATH)} />}</Page>
  );
}
