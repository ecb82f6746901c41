import WifiOff from 'lucide-react-native/icons/wifi-off';
import type { ReactNode } from 'react';

import type { ProductFeed } from '@/api/useProductFeed';
import { useTranslation } from '@/core/format/translation';
import { Loading } from '@/design/feedback/Loading';
import type { RowsModel } from '@/design/rows/RowList';
import { ProductGridSkeleton } from '@/features/catalogue/parts/ProductGridSkeleton';
import { RetryState } from '@/ui/lists/RetryState';

type Props = {
  feed: ProductFeed;
  /** The text if the first page can't be loaded. */
  failure: string;
  /** Shown if the feed is empty. */
  children: ReactNode;
};

/** The loading, failed or empty state of a feed; nothing once it has products. */
export function FeedState({ feed, failure, children }: Props) {
  if (feed.isLoading) return <ProductGridSkeleton />;
  if (feed.isError) return <RetryState icon={WifiOff} title={failure} onRetry={feed.retry} />;
  return feed.items.length ? null : children;
}

/** Adds a footer to the rows while the feed loads its next page. */
export const withFeed = <Row,>(rows: RowsModel<Row>, { isLoadingMore }: ProductFeed): RowsModel<Row> => ({
  ...rows,
  footer: isLoadingMore ? <LoadingLine /> : null,
});

function LoadingLine() {
  const { t } = useTranslation();
  return <Loading size="inline" label={t('home:loadingMore')} />;
}
