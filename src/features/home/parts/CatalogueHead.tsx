/*
 * Shows what the catalogue below is narrowed to and lets the shopper change it. The feed's results
 * and the choices both come from the caller: a press on a chip or filter only calls a setter in
 * `narrowing`, and the new state comes back through the props. With search words the head speaks
 * of results and offers filters; without them it shows the plain catalogue with the category chips
 * alone.
 */
import PackageOpen from 'lucide-react-native/icons/package-open';
import Search from 'lucide-react-native/icons/search';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';

import { useListCategories } from '@/api/catalogue/catalogue';
import type { ProductFeed } from '@/api/useProductFeed';
import { useTranslation } from '@/core/format/translation';
import { VStack } from '@/design/VStack';
import { BannerHead } from '@/features/cards/parts/BannerHead';
import { FeedState } from '@/features/catalogue/parts/FeedState';
import { ShelfFilters } from '@/features/catalogue/parts/ShelfFilters';
import { shelfName } from '@/features/catalogue/rules/shelfName';
import type { HomeSearch } from '@/features/home/model/useHomeSearch';
import { Chip } from '@/ui/choices/Chip';
import { ChipRow } from '@/ui/choices/ChipRow';
import { EmptyState } from '@/ui/lists/EmptyState';
import { NoMatches } from '@/ui/lists/NoMatches';

/** The head of the home's catalogue: title, filters and categories, and the loading, empty or failed state. */
export function CatalogueHead({ feed, narrowing }: { feed: ProductFeed; narrowing: HomeSearch }) {
  const { t } = useTranslation();
  // Until the categories arrive, or if they fail, the row has just its first chip, which stands
  // for no category.
  const { data: categories = [] } = useListCategories();
  const { search, category, setCategory, filters, setFilters, clear } = narrowing;
  // Search words win over the category's name. With neither, nothing was narrowed, so an empty
  // feed gets the text about featured products instead of an offer to clear the search.
  const sought = search || (category && shelfName(categories, category));
  // While the feed loads or after it has failed there is no answer to count, so the badge is left
  // out.
  const counted = !feed.isLoading && !feed.isError;

  return (
    <VStack className="gap-lg pb-lg">
      <BannerHead
        icon={search ? Search : ShoppingBag}
        title={t(search ? 'home:searchResults' : 'home:catalogue')}
        caption={search ? t('home:searchCaption', { query: search }) : t('home:catalogueCaption')}
        badge={counted ? t('home:results', { count: feed.total }) : undefined}
      />
      {search !== '' && <ShelfFilters value={filters} onChange={setFilters} total={feed.total} category={category} />}
      <ChipRow>
        <Chip label={t('home:recommended')} selected={!category} onPress={() => setCategory(undefined)} />
        {categories.map(({ slug, name }) => (
          <Chip key={slug} label={name} selected={slug === category} onPress={() => setCategory(slug)} />
        ))}
      </ChipRow>
      <FeedState feed={feed} failure={t('home:catalogueFailed')}>
        {sought ? (
          <NoMatches description={t('home:emptyDescription', { query: sought })} onClear={clear} />
        ) : (
          <EmptyState
            icon={PackageOpen}
            title={t('home:noFeaturedTitle')}
            description={t('home:noFeaturedDescription')}
          />
        )}
      </FeedState>
    </VStack>
  );
}
