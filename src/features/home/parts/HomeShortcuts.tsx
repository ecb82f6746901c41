/*
 * Puts the coins, the shared shortcuts and the profile button in a row. The coins are for shoppers
 * only, and their code is loaded apart from the header.
 */
import { useTranslation } from '@/core/format/translation';
import { useSession, useShopper } from '@/core/session/SessionProvider';
import { Press } from '@/design/buttons/Press';
import { HeaderShortcuts } from '@/shell/frame/HeaderShortcuts';
import { LazyComponent } from '@/ui/blocks/LazyComponent';
import { Avatar } from '@/ui/pictures/Avatar';

const fetchCoinsBadge = () => import('@/features/rewards/parts/CoinsBadge').then(({ CoinsBadge }) => CoinsBadge);

/** The buttons on the right of the home's header. */
export function HomeShortcuts({ onCoins, onProfile }: { onCoins: () => void; onProfile: () => void }) {
  const { t } = useTranslation();
  // Without a user the avatar gets neither picture nor seed, but the button stays and still calls
  // `onProfile`.
  const { user } = useSession();
  const shopper = useShopper();
  return (
    <>
      {shopper && <LazyComponent fetch={fetchCoinsBadge} props={{ onPress: onCoins }} />}
      <HeaderShortcuts />
      <Press role="button" aria-label={t('nav:profile')} onPress={onProfile} className="rounded-full">
        <Avatar source={user?.avatar_url} seed={user?.id} />
      </Press>
    </>
  );
}
