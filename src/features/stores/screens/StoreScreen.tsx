import PackageOpen from 'lucide-react-native/icons/package-open';
import StoreIcon from 'lucide-react-native/icons/store';
import WifiOff from 'lucide-react-native/icons/wifi-off';
import { useState } from 'react';

import { useGetStore } from '@/api/catalogue/catalogue';
import { useProductFeed } from '@/api/useProductFeed';
import { useTranslation } from '@/core/format/translation';
import { apiStatus } from '@/core/server/failure';
import { storeWash } from '@/design/tokens/washes';
import { VStack } from '@/design/VStack';
import { shopRows } from '@/features/cards/parts/productRows';
import { FeedState, withFeed } from '@/features/catalogue/parts/FeedState';
import { ShelfFilters } from '@/features/catalogue/parts/ShelfFilters';
import { ShopSearch } from '@/features/catalogue/parts/ShopSearch';
import { narrows } from '@/features/catalogue/rules/finding';
import type { ShelfFilterValue } from '@/features/catalogue/rules/shelfFilters';
import { storeFacts } from '@/features/catalogue/rules/storeFacts';
import { PageHero } from '@/features/stores/parts/PageHero';
import { HeaderShortcuts } from '@/shell/frame/HeaderShortcuts';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Section } from '@/ui/blocks/Section';
import { EmptyState } from '@/ui/lists/EmptyState';
import { NoMatches } from '@/ui/lists/NoMatches';
import { RetryState } from '@/ui/lists/RetryState';

type Props = ScreenPlace & { slug: string; onOpen: (slug: string) => void; onBack: () => void };

export function StoreScreen({ slug, onOpen, onBack, ...place }: Props) {
  const { t } = useTranslation();
  const { data: store, isLoadingError, error, refetch } = useGetStore(slug);
  const [filters, setFilters] = useState<ShelfFilterValue>({});
  const feed = useProductFeed({ ...filters, vendor: slug });

  const frame = {
    ...place,
    title: t('store:title'),
    headerRight: <HeaderShortcuts />,
    subHeader: <ShopSearch />,
    measure: 'reading' as const,
  };

  if (isLoadingError) {
    return (
      <Screen {...frame}>
        {apiStatus(error) === 404 ? (
          <EmptyState
            icon={StoreIcon}
            mood="surprised"
            title={t('store:notFound')}
            actionLabel={t('back')}
            onAction={onBack}
          />
        ) : (
          <RetryState icon={WifiOff} title={t('store:loadFailed')} onRetry={refetch} />
        )}
      </Screen>
    );
  }

  const counted = !feed.isLoading && !feed.isError;
  return (
    <Screen {...frame} rows={withFeed(shopRows(feed.items, onOpen), feed)} barsFirst onEndReached={feed.more}>
      <VStack className="gap-xl pt-sm pb-lg">
        {store && (
          <PageHero
            title={store.name}
            face={{ url: store.face_url, seed: slug }}
            wash={storeWash(store.colors)}
            subtitle={t('store:hint')}
            facts={storeFacts(t, store)}
          />
        )}
        <Section
          title={t('store:catalogue')}
          caption={counted ? t('store:catalogueCaption', { count: feed.total }) : undefined}
        >
          <ShelfFilters inStore value={filters} onChange={setFilters} total={feed.total} />
          <FeedState feed={feed} failure={t('store:catalogueFailed')}>
            {narrows(filters) ? (
              <NoMatches description={t('home:filtersNoMatch')} onClear={() => setFilters({})} />
            ) : (
              <EmptyState icon={PackageOpen} title={t('store:empty')} />
            )}
          </FeedState>
        </Section>
      </VStack>
    </Screen>
  );
}
