import { Page } from '@/shell/Page';

export default function ProfileRewardsRoute() {
  return <Page at="/profile/rewards" />;
}
