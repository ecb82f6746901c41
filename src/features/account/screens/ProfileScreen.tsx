import CircleUserRound from 'lucide-react-native/icons/circle-user-round';

import { useTranslation } from '@/core/format/translation';
import type { SessionUser } from '@/core/session/createSession';
import { buys } from '@/core/session/roles';
import { useSession } from '@/core/session/SessionProvider';
import { Loading } from '@/design/feedback/Loading';
import { VStack } from '@/design/VStack';
import { Appearance } from '@/features/account/parts/Appearance';
import { CartReminderToggle } from '@/features/account/parts/CartReminderToggle';
import { LeaveAccount } from '@/features/account/parts/LeaveAccount';
import { MadeBy } from '@/features/account/parts/MadeBy';
import { NoticeTopicToggles } from '@/features/account/parts/NoticeTopicToggles';
import { OwnPhone } from '@/features/account/parts/OwnPhone';
import { ProfileHead } from '@/features/account/parts/ProfileHead';
import { ProfileMenu } from '@/features/account/parts/ProfileMenu';
import { CoinsPanel } from '@/features/rewards/parts/CoinsPanel';
import { HeaderShortcuts } from '@/shell/frame/HeaderShortcuts';
import { Screen } from '@/shell/frame/Screen';
import { COURIER_FACE_PATH, SIGN_IN_PATH } from '@/shell/navigation/paths';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Card } from '@/ui/blocks/Card';
import { Section } from '@/ui/blocks/Section';
import { EmptyState } from '@/ui/lists/EmptyState';
import { OfflineState } from '@/ui/lists/OfflineState';

type Ways = {
  onOpen: (path: string) => void;
  /** Opens the home page of a store, a courier or the staff. */
  onPanel: (user: SessionUser) => void;
  /** Called once the account is deleted. */
  onClosed: () => void;
};

/** The profile of every role, and of guests. */
export function ProfileScreen({ onOpen, onPanel, onClosed, ...place }: ScreenPlace & Ways) {
  const { t } = useTranslation();
  const { status, user, unreachable, refreshUser } = useSession();
  const shops = !user || buys(user.role);

  return (
    <Screen
      {...place}
      title={t('nav:profile')}
      measure="form"
      headerRight={shops && <HeaderShortcuts />}
      topOn={status} // after signing out at the end of the page, the sign-in button is visible
    >
      {status === 'loading' ? (
        <Loading />
      ) : (
        <VStack className="gap-xl">
          {user ? (
            <Account user={user} onTakeFace={() => onOpen(COURIER_FACE_PATH)} />
          ) : unreachable ? (
            <OfflineState onRetry={() => refreshUser().catch(() => null)} />
          ) : (
            <EmptyState
              icon={CircleUserRound}
              title={t('auth:profile.signInTitle')}
              description={t('auth:profile.signInHint')}
              actionLabel={t('signIn')}
              onAction={() => onOpen(SIGN_IN_PATH)}
            />
          )}
          <ProfileMenu onOpen={onOpen} onPanel={() => user && onPanel(user)} />
          {user && buys(user.role) && (
            <Section title={t('auth:profile.notifications')}>
              <Card className="gap-md">
                <CartReminderToggle />
                <NoticeTopicToggles />
              </Card>
            </Section>
          )}
          <Appearance />
          {user && <LeaveAccount role={user.role} onClosed={onClosed} />}
          <MadeBy />
        </VStack>
      )}
    </Screen>
  );
}

function Account({ user, onTakeFace }: { user: SessionUser; onTakeFace: () => void }) {
  return (
    <>
      <ProfileHead user={user} onTakeFace={onTakeFace} />
      {buys(user.role) && (
        <>
          <OwnPhone />
          <CoinsPanel />
        </>
      )}
    </>
  );
}
