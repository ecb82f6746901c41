import type { FlashListRef } from '@shopify/flash-list';
import PackageOpen from 'lucide-react-native/icons/package-open';
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { useListCategories } from '@/api/catalogue/catalogue';
import type { Category } from '@/api/types/category';
import type { ProductSummary } from '@/api/types/productSummary';
import { useProductFeed } from '@/api/useProductFeed';
import { useTranslation } from '@/core/format/translation';
import { ShiftArea } from '@/design/buttons/aim';
import { HStack } from '@/design/HStack';
import { RowList } from '@/design/rows/RowList';
import { BODY_SCROLL } from '@/design/rows/scrolling';
import { DenseCards } from '@/design/rows/useDenseCards';
import { useAppColors } from '@/design/theme/useAppColors';
import { DEAL } from '@/design/tokens/paints';
import { spacing } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { dealRows, shopRows } from '@/features/cards/parts/productRows';
import { usePickedShelf } from '@/features/catalogue/model/usePickedShelf';
import { FeedState, withFeed } from '@/features/catalogue/parts/FeedState';
import { ForYouShelf } from '@/features/catalogue/parts/ForYouShelf';
import { ShelfFilters } from '@/features/catalogue/parts/ShelfFilters';
import { CategoryHero, DealsHero } from '@/features/catalogue/parts/shelfHeroes';
import { RailToggle, ShelfRail } from '@/features/catalogue/parts/ShelfRail';
import { ShopSearch } from '@/features/catalogue/parts/ShopSearch';
import { narrows } from '@/features/catalogue/rules/finding';
import type { ShelfFilterValue } from '@/features/catalogue/rules/shelfFilters';
import { FOR_YOU_SHELF, OFFERS_SHELF } from '@/features/catalogue/rules/shelves';
import { HeaderShortcuts } from '@/shell/frame/HeaderShortcuts';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Section } from '@/ui/blocks/Section';
import { EmptyState } from '@/ui/lists/EmptyState';
import { NoMatches } from '@/ui/lists/NoMatches';
import { RetryAlert } from '@/ui/lists/RetryAlert';

type Props = ScreenPlace & {
  /** The shelf in the page's address. */
  linked?: string;
  onPicked: (shelf: string) => void;
  onOpen: (slug: string) => void;
  onOpenPath: (path: string) => void;
};

export function CategoriesScreen({ linked, onPicked, ...rest }: Props) {
  const { shelf, visit, pick } = usePickedShelf(linked, onPicked);
  return <Shelves key={visit} {...rest} shelf={shelf} onPick={pick} />;
}

type ShelvesProps = Omit<Props, 'linked' | 'onPicked'> & { shelf: string; onPick: (shelf: string) => void };

function Shelves({ shelf, onPick, onOpen, onOpenPath, ...place }: ShelvesProps) {
  const { t } = useTranslation();
  const { danger } = useAppColors();
  const { data: categories = [], isLoadingError, refetch } = useListCategories();
  const [filters, setFilters] = useState<ShelfFilterValue>({});
  const [expanded, setExpanded] = useState(true);
  const list = useRef<FlashListRef<ProductSummary[]>>(null);

  // The filters can be used far down a shelf: scroll up, so that their first results are seen.
  const filter = (next: ShelfFilterValue) => {
    setFilters(next);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };

  const deal = shelf === OFFERS_SHELF;
  const category = deal || shelf === FOR_YOU_SHELF ? undefined : shelf;
  const feed = useProductFeed({ ...filters, category, onOffer: deal || filters.onOffer });
  const padding = { paddingHorizontal: expanded ? spacing.sm : spacing.lg, paddingVertical: spacing.md };
  const alert = isLoadingError && <RetryAlert text={t('home:categoriesFailed')} onRetry={refetch} />;

  const header = (
    <VStack className="gap-lg pb-lg">
      {alert}
      <ShelfHero shelf={shelf} categories={categories} count={feed.total} />
      <FeedState feed={feed} failure={t('home:catalogueFailed')}>
        {narrows(filters) ? (
          <NoMatches description={t('home:filtersNoMatch')} onClear={() => setFilters({})} />
        ) : (
          <EmptyState icon={PackageOpen} title={t(deal ? 'home:offersEmpty' : 'home:categoryEmpty')} />
        )}
      </FeedState>
    </VStack>
  );

  return (
    <Screen
      {...place}
      title={t('home:categories')}
      headerRight={<HeaderShortcuts />}
      subHeader={<ShopSearch tint={deal ? danger : undefined} />}
      measure="reading"
      padded={false}
      scroll={false}
      barsFirst
    >
      <View className={`border-b px-lg py-sm ${deal ? DEAL.ring : 'border-app-border'}`}>
        <ShelfFilters value={filters} onChange={filter} total={feed.total} category={category} deal={deal} />
      </View>
      <HStack className={`min-h-0 flex-1 ${expanded ? 'md:mr-sm md:ml-lg' : ''}`}>
        {expanded && <ShelfRail categories={categories} shelf={shelf} onPick={onPick} />}
        <View className="min-w-0 flex-1">
          {shelf === FOR_YOU_SHELF && !narrows(filters) ? (
            <ScrollView {...BODY_SCROLL} contentContainerStyle={{ ...padding, gap: spacing.lg }}>
              {alert}
              <ForYouShelf categories={categories} onPick={onPick} onOpenProduct={onOpen} onOpenPath={onOpenPath} />
            </ScrollView>
          ) : (
            <DenseCards value={expanded}>
              <ShiftArea>
                <RowList
                  key={shelf} // another shelf begins at its top
                  listRef={list}
                  header={header}
                  rows={withFeed((deal ? dealRows : shopRows)(feed.items, onOpen), feed)}
                  onEndReached={feed.more}
                  contentContainerStyle={padding}
                />
              </ShiftArea>
            </DenseCards>
          )}
        </View>
        <RailToggle expanded={expanded} onPress={() => setExpanded(!expanded)} />
      </HStack>
    </Screen>
  );
}

function ShelfHero({ shelf, categories, count }: { shelf: string; categories: Category[]; count: number }) {
  const { t } = useTranslation();
  const index = categories.findIndex(({ slug }) => slug === shelf);
  const category = categories[index];
  if (shelf === OFFERS_SHELF) return <DealsHero count={count} />;
  if (!category) return <Section title={t('home:forYouShelf')} />;
  return <CategoryHero name={category.name} imageUrl={category.image_url} index={index} count={count} />;
}
