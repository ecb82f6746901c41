/*
 * Asks for the products that match the search words under the best-seller settings, and shows them
 * as a rail of cards, each with its rank. The request follows `query`, and the last products stay
 * in place until the new ones arrive. The rank is just the place in the answer, so it holds within
 * this search and not for the whole shop.
 */
import { keepPreviousData } from '@tanstack/react-query';
import Trophy from 'lucide-react-native/icons/trophy';
import { View } from 'react-native';

import { useListProducts } from '@/api/catalogue/catalogue';
import { formatNumber } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { Text } from '@/design/Text';
import { ON_SOLID } from '@/design/tokens/tones';
import { LiftRow } from '@/features/cards/parts/LiftRow';
import { LiveProductCard } from '@/features/cards/parts/LiveProductCard';
import { Rail } from '@/features/cards/parts/Rail';
import { BEST_SELLERS } from '@/features/catalogue/rules/bestSellers';
import { Section } from '@/ui/blocks/Section';
import { RetryAlert } from '@/ui/lists/RetryAlert';

/** The best-selling products among the search results. */
export function BestSellers({ query, onOpen }: { query: string; onOpen: (slug: string) => void }) {
  const { t } = useTranslation();
  // Otherwise the results below would jump up and down with every word typed.
  const { data, isLoadingError, refetch } = useListProducts(
    { search: query, ...BEST_SELLERS },
    { query: { placeholderData: keepPreviousData } },
  );

  // Only a request that has nothing to show for this query ends here; a failed refresh keeps the
  // cards.
  if (isLoadingError) return <RetryAlert text={t('home:bestSellersFailed')} onRetry={refetch} />;
  // Covers the first load, when `data` is undefined, as well as an empty answer. The title goes
  // too, so no empty section is left.
  if (!data?.items.length) return null;
  return (
    <Section icon={Trophy} title={t('home:bestSellers')} caption={t('home:bestSellersCaption', { query })}>
      <LiftRow>
        <Rail className="-mx-lg -my-md" contentContainerClassName="gap-md px-lg pt-5 pb-lg">
          {data.items.map((product, index) => (
            <View key={product.id} className="w-shelf-sm flex-row">
              <LiveProductCard product={product} onOpen={onOpen} />
              <Rank index={index} />
            </View>
          ))}
        </Rail>
      </LiftRow>
    </Section>
  );
}

/** The product's rank, in the corner of its picture. */
function Rank({ index }: { index: number }) {
  // The layer is a square as wide as the card and lets touches through, so that the card below
  // still opens. Index 0 shows as 1.
  return (
    <View className="pointer-events-none absolute inset-x-0 top-0 aspect-square items-start justify-end p-sm">
      <View className="h-badge-md min-w-badge-md items-center justify-center rounded-full bg-app-danger shadow-md">
        <Text size="label" className={`tabular-nums ${ON_SOLID}`}>
          {formatNumber(index + 1)}
        </Text>
      </View>
    </View>
  );
}
