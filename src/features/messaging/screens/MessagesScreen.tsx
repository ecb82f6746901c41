import MessageCircle from 'lucide-react-native/icons/message-circle';
import { useState } from 'react';

import { useDealsThenRest } from '@/api/useDealsThenRest';
import { useTranslation } from '@/core/format/translation';
import { buys } from '@/core/session/roles';
import { useSession } from '@/core/session/SessionProvider';
import { Loading } from '@/design/feedback/Loading';
import { SignInWall } from '@/features/account/parts/SignInWall';
import { useOfferRows } from '@/features/cards/parts/useOfferRows';
import { useInbox } from '@/features/messaging/model/useInbox';
import { InboxList } from '@/features/messaging/parts/InboxList';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { SearchField } from '@/ui/fields/SearchField';
import { EmptyState } from '@/ui/lists/EmptyState';
import { OfflineState } from '@/ui/lists/OfflineState';

type Props = ScreenPlace & {
  onOpen: (threadId: string) => void;
  /** Only customers and guests have these three. */
  onBrowse?: () => void;
  onOpenProduct?: (slug: string) => void;
  onSeeOffers?: () => void;
};

/** The inbox, with offers below it for customers and guests. */
export function MessagesScreen({ onOpen, onBrowse, onOpenProduct, onSeeOffers, ...place }: Props) {
  const { t } = useTranslation();
  const { status, user, unreachable, refreshUser } = useSession();
  const inbox = useInbox();
  const shops = !!onOpenProduct && (status === 'signedOut' || buys(user?.role));
  const feed = useDealsThenRest(shops);
  const rows = useOfferRows(feed, onOpenProduct, onSeeOffers, { held: status === 'loading' || inbox.list.isLoading });
  const [wall, setWall] = useState(false);
  const closeWall = () => setWall(false);

  const body = () => {
    if (status === 'loading') return <Loading />;
    if (unreachable) return <OfflineState onRetry={() => refreshUser().catch(() => null)} />;
    if (user) return <InboxList inbox={inbox} onOpen={onOpen} onBrowse={onBrowse} />;
    return (
      <EmptyState
        icon={MessageCircle}
        title={t('messages:signInTitle')}
        description={t('messages:signInHint')}
        actionLabel={t('signIn')}
        onAction={() => setWall(true)}
      />
    );
  };

  return (
    <Screen
      {...place}
      title={t('nav:messages')}
      subHeader={
        user && <SearchField value={inbox.search} onChange={inbox.searchFor} placeholder={t('messages:search')} />
      }
      measure="reading"
      topOn={inbox.page}
      {...(shops && { rows, onEndReached: feed.more })}
    >
      {body()}
      <SignInWall open={wall} onClose={closeWall} onSignedIn={closeWall} />
    </Screen>
  );
}
