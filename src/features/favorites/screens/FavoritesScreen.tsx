import Compass from 'lucide-react-native/icons/compass';
import Heart from 'lucide-react-native/icons/heart';
import WifiOff from 'lucide-react-native/icons/wifi-off';
import { View } from 'react-native';

import type { Favorite } from '@/api/favoritesGateway';
import { useDealsThenRest } from '@/api/useDealsThenRest';
import { chunkPairs } from '@/core/arrays';
import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import type { RowsModel } from '@/design/rows/RowList';
import { RowKey } from '@/design/rows/useRowKey';
import { VStack } from '@/design/VStack';
import { useCardBuy } from '@/features/buying/parts/VariantChooser';
import { LiftRow } from '@/features/cards/parts/LiftRow';
import { ProductCard } from '@/features/cards/parts/ProductCard';
import { type OfferRow, useOfferRows } from '@/features/cards/parts/useOfferRows';
import { ProductGridSkeleton } from '@/features/catalogue/parts/ProductGridSkeleton';
import { ShopSearch } from '@/features/catalogue/parts/ShopSearch';
import { useFavorites } from '@/features/favorites/model/FavoritesProvider';
import { useFavoritesNews } from '@/features/favorites/model/useFavoritesNews';
import { useFavoriteToday } from '@/features/favorites/model/useFavoriteToday';
import { favoritesSummary } from '@/features/favorites/rules/favorites';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { AddTile } from '@/ui/blocks/AddTile';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { EmptyState } from '@/ui/lists/EmptyState';
import { OfflineState } from '@/ui/lists/OfflineState';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { RetryState } from '@/ui/lists/RetryState';

type Ways = { onBrowse: () => void; onSeeOffers: () => void; onOpen: (slug: string) => void };

/** Two favourites, or the last one and a tile that leads to the catalogue. */
type SavedRow = { kind: 'saved'; pair: (Favorite | 'more')[] };

export function FavoritesScreen({ onBrowse, onSeeOffers, onOpen, ...place }: ScreenPlace & Ways) {
  const { t } = useTranslation();
  const { products, count, late, retryMerge } = useFavorites();
  const discovery = useDealsThenRest();
  const offers = useOfferRows(discovery, onOpen, onSeeOffers);
  useFavoritesNews();

  const saved = count > 0 ? chunkPairs<Favorite | 'more'>([...products, 'more']) : [];
  const rows: RowsModel<SavedRow | OfferRow> = {
    ...offers,
    data: [...saved.map((pair) => ({ kind: 'saved' as const, pair })), ...offers.data],
    typeOf: ({ kind }) => kind,
    keyOf: (row) => (row.kind === 'saved' ? `saved-${keyOfPlace(row.pair[0])}` : offers.keyOf(row)),
    render: (row) =>
      row.kind === 'saved' ? <SavedPair pair={row.pair} onBrowse={onBrowse} onOpen={onOpen} /> : offers.render(row),
  };

  return (
    <Screen
      {...place}
      title={t('favorites:title')}
      headerRight={count > 0 && <StatusBadge tone="primary" variant="soft" label={t('favorites:kept', { count })} />}
      subHeader={<ShopSearch />}
      measure="reading"
      rows={rows}
      barsFirst
      onEndReached={discovery.more}
    >
      <View className="gap-lg pt-sm pb-lg">
        {late && <RetryAlert text={t('favorites:late')} onRetry={retryMerge} />}
        <Summary onBrowse={onBrowse} onSeeOffers={onSeeOffers} />
      </View>
    </Screen>
  );
}

const keyOfPlace = (place: SavedRow['pair'][number] | undefined) => (typeof place === 'object' ? place.id : 'more');

function Summary({ onBrowse, onSeeOffers }: Omit<Ways, 'onOpen'>) {
  const { t } = useTranslation();
  const { products, count, loading, merging, isError, retry } = useFavorites();
  const { unreachable, refreshUser } = useSession();

  if (loading || (merging && !count)) return <ProductGridSkeleton />;
  if (!count && unreachable) return <OfflineState onRetry={() => refreshUser().catch(() => null)} />;
  if (!count && isError) return <RetryState icon={WifiOff} title={t('favorites:readFailed')} onRetry={retry} />;
  if (!count) {
    return (
      <EmptyState
        icon={Heart}
        title={t('favorites:emptyTitle')}
        description={t('favorites:emptyDescription')}
        actionLabel={t('favorites:browse')}
        onAction={onBrowse}
      />
    );
  }

  return (
    <Card className="gap-md">
      <HStack className="items-center gap-md">
        <ToneIcon soft icon={Heart} tone="danger" size="xl" />
        <VStack className="min-w-0 flex-1 gap-xs">
          <CardTitle>{t('favorites:summaryTitle', { count })}</CardTitle>
          <Caption>{favoritesSummary(t, products)}</Caption>
        </VStack>
      </HStack>
      <ActionButton size="sm" tone="secondary" label={t('favorites:seeOffers')} onPress={onSeeOffers} />
    </Card>
  );
}

function SavedPair({ pair: [first, second], ...ways }: Pick<SavedRow, 'pair'> & Omit<Ways, 'onSeeOffers'>) {
  return (
    <LiftRow>
      <HStack className="gap-md">
        <View className="min-w-0 flex-1">{first && <Saved place={first} {...ways} />}</View>
        <View className="min-w-0 flex-1">{second && <Saved place={second} {...ways} />}</View>
      </HStack>
    </LiftRow>
  );
}

function Saved({ place, onBrowse, onOpen }: { place: Favorite | 'more' } & Omit<Ways, 'onSeeOffers'>) {
  const { t } = useTranslation();
  if (place !== 'more') {
    return (
      <RowKey value={place.id}>
        <FavoriteCard favorite={place} onOpen={onOpen} />
      </RowKey>
    );
  }
  return (
    <AddTile
      className="flex-1"
      icon={Compass}
      label={t('favorites:discoverTitle')}
      description={t('favorites:discoverBody')}
      onPress={onBrowse}
    />
  );
}

function FavoriteCard({ favorite, onOpen }: { favorite: Favorite; onOpen: (slug: string) => void }) {
  const { t } = useTranslation();
  const { toggle } = useFavorites();
  const buy = useCardBuy(favorite);
  useFavoriteToday(favorite);
  return (
    <ProductCard
      favorite
      name={favorite.name}
      description={favorite.description}
      vendor={favorite.vendorName}
      imageUrl={favorite.imageUrl ?? undefined}
      rating={favorite.rating}
      price={favorite.priceFrom}
      currency={favorite.currency}
      soldOutLabel={favorite.inStock ? undefined : t('favorites:soldOut')}
      buy={buy}
      onToggleFavorite={() => void toggle(favorite).catch(() => null)} // `useFavoritesNews` shows the failure
      onPress={() => onOpen(favorite.slug)}
    />
  );
}
