import { useSession } from '@/core/session/SessionProvider';
import { useTranslation } from '@/core/translation';
import { Press } from '@/design/buttons/Press';
import { HeaderShortcuts } from '@/shell/frame/HeaderShortcuts';
import { CoinsBadge } from '@/shell/laterPlaces';
import { Avatar } from '@/ui/pictures/Avatar';

/** The right side of the home's header. */
export function HomeShortcuts({ onCoins, onProfile }: { onCoins: () => void; onProfile: () => void }) {
  const { t } = useTranslation();
  const { user } = useSession();
  return (
    <>
      <CoinsBadge onPress={onCoins} />
      <HeaderShortcuts />
      <Press role="button" aria-label={t('nav:profile')} onPress={onProfile} className="rounded-full">
        <Avatar source={user?.avatar_url} seed={user?.id} />
      </Press>
    </>
  );
}
