import Package from 'lucide-react-native/icons/package';
import { useState } from 'react';
import { View } from 'react-native';

import { useDealsThenRest } from '@/api/useDealsThenRest';
import { useTranslation } from '@/core/format/translation';
import { useSession, useShopper } from '@/core/session/SessionProvider';
import { Loading } from '@/design/feedback/Loading';
import { SignInWall } from '@/features/account/parts/SignInWall';
import { useOfferRows } from '@/features/cards/parts/useOfferRows';
import { OrderList } from '@/features/orders/parts/OrderList';
import { HeaderShortcuts } from '@/shell/frame/HeaderShortcuts';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { EmptyState } from '@/ui/lists/EmptyState';
import { OfflineState } from '@/ui/lists/OfflineState';

type Props = ScreenPlace & {
  onBrowse: () => void;
  onOpen: (orderId: string) => void;
  onOpenProduct: (slug: string) => void;
  onSeeOffers: () => void;
};

/** The orders tab: a customer's orders, and offers below them. */
export function OrdersScreen({ onBrowse, onOpen, onOpenProduct, onSeeOffers, ...place }: Props) {
  const { t } = useTranslation();
  const { status, user, unreachable, refreshUser } = useSession();
  const shopper = useShopper();
  const feed = useDealsThenRest();
  const [loaded, setLoaded] = useState(false);
  const held = status === 'loading' || (shopper && !loaded);
  const rows = useOfferRows(feed, onOpenProduct, onSeeOffers, { inset: true, held });
  const [wall, setWall] = useState(false);
  const [pageTurns, setPageTurns] = useState(0);
  const closeWall = () => setWall(false);

  const body = () => {
    if (status === 'loading') return <Loading />;
    if (unreachable) return <OfflineState onRetry={() => refreshUser().catch(() => null)} />;
    if (shopper) {
      return (
        <OrderList
          key={user?.id}
          onOpen={onOpen}
          onBrowse={onBrowse}
          onLoaded={() => setLoaded(true)}
          onPageChange={() => setPageTurns(pageTurns + 1)}
        />
      );
    }
    if (status === 'signedIn')
      return <EmptyState icon={Package} title={t('orders:emptyTitle')} description={t('checkout:notAShopper')} />;
    return (
      <EmptyState
        icon={Package}
        title={t('orders:signInTitle')}
        description={t('orders:signInHint')}
        actionLabel={t('signIn')}
        onAction={() => setWall(true)}
      />
    );
  };

  return (
    <Screen
      {...place}
      title={t('nav:orders')}
      headerRight={<HeaderShortcuts />}
      padded={false}
      measure="reading"
      typing
      rows={rows}
      barsFirst
      onEndReached={feed.more}
      topOn={pageTurns}
    >
      <View className="px-lg">{body()}</View>
      <SignInWall open={wall} onClose={closeWall} onSignedIn={closeWall} />
    </Screen>
  );
}
