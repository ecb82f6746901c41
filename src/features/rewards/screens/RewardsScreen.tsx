import { useTranslation } from '@/core/format/translation';
import { VStack } from '@/design/VStack';
import { ChallengesPanel } from '@/features/rewards/parts/ChallengesPanel';
import { CoinsPanel } from '@/features/rewards/parts/CoinsPanel';
import { ReferralPanel } from '@/features/rewards/parts/ReferralPanel';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';

/** Coins, referrals and challenges. Each panel loads its own data. */
export function RewardsScreen({ onSignIn, ...place }: ScreenPlace & { onSignIn: () => void }) {
  const { t } = useTranslation();
  return (
    <Screen {...place} title={t('auth:profile.rewards')} measure="form">
      <VStack className="gap-xl">
        <CoinsPanel />
        <ReferralPanel full onSignIn={onSignIn} />
        <ChallengesPanel />
      </VStack>
    </Screen>
  );
}
