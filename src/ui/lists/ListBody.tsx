import type { UseQueryResult } from '@tanstack/react-query';
import { type ReactNode, useDeferredValue } from 'react';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { pageSteps, usePageKept } from '@/core/listFilters';
import { ShiftArea } from '@/design/buttons/aim';
import { Loading } from '@/design/feedback/Loading';
import { VStack } from '@/design/VStack';
import { EmptyState, type EmptyStateProps } from '@/ui/lists/EmptyState';
import { NoMatches } from '@/ui/lists/NoMatches';
import { Pager } from '@/ui/lists/Pager';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { RetryState } from '@/ui/lists/RetryState';

type Props<Item> = {
  list: Pick<UseQueryResult<unknown, unknown>, 'isError' | 'refetch'>;
  /** In the order on the page. Undefined until they are loaded; a failed refetch keeps the old ones. */
  items: readonly Item[] | undefined;
  /**
   * For items that may change places, unless a single `RowGroup` has them all: taps right after such a change are
   * ignored.
   */
  keyOf?: (item: Item) => string;
  /** The text for a list that can't be loaded. */
  failed: string;
  /** Shown if the list is empty without a search or filter. */
  empty: EmptyStateProps;
  search?: string;
  /** Whether a filter is set, besides the search. */
  filtered?: boolean;
  /** The text if no item matches the filters. */
  unmatched?: string;
  onClear?: () => void;
  /** The response, if the list has pages. */
  pages?: { page: number; total_pages: number };
  setPage?: (page: number) => void;
  /** Shown while the list loads, instead of the spinner. */
  waiting?: ReactNode;
  /** Not needed if the screen renders the items as its own rows. */
  children?: (items: readonly Item[]) => ReactNode;
};

/** More items than fit on a phone's screen. */
const ON_VIEW = 12;

/** A list with its loading, error and empty states, and its pager. */
export function ListBody<Item>({ list, items, failed, empty, search = '', pages = ONE, ...props }: Props<Item>) {
  const { t } = useTranslation();
  const { setPage = STAY, children = keepApart } = props;
  const { page, total_pages: last } = pages;
  usePageKept(page, last, setPage);
  const whole = useDeferredValue(items !== undefined, false); // the visible items are rendered first

  if (!items && list.isError)
    return <RetryState icon={empty.icon} title={failed} onRetry={() => void list.refetch()} />;
  if (!items || page > Math.max(last, 1)) return props.waiting ?? <Loading />;

  const narrowed = props.filtered || search.trim() !== '';
  return (
    <VStack className="gap-lg">
      {list.isError && <RetryAlert text={failed} onRetry={list.refetch} />}
      {items.length > 0 && (
        <ShiftArea rows={props.keyOf && items.map(props.keyOf)}>
          {children(whole ? items : items.slice(0, ON_VIEW))}
        </ShiftArea>
      )}
      {whole && items.length > 0 && last > 1 && <Pager {...pageSteps(t, page, last, setPage)} />}
      {!items.length && narrowed && <NoMatches query={search} description={props.unmatched} onClear={props.onClear} />}
      {!items.length && !narrowed && <EmptyState {...empty} />}
    </VStack>
  );
}

const ONE = { page: 1, total_pages: 1 };
const STAY = () => undefined;
/** An empty view, so that there is a gap between an alert and the screen's rows. */
const keepApart = () => <View />;
