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
  /** In the order of the page, whose first are drawn first; absent until they are known. A failed read leaves the former. */
  items: readonly Item[] | undefined;
  /** Of items that may change places while somebody aims at one, where no single `RowGroup` holds them all. */
  keyOf?: (item: Item) => string;
  /** Said when the list can't be loaded. */
  failed: string;
  /** Shown when there is nothing at all. */
  empty: EmptyStateProps;
  search?: string;
  /** Something other than the search narrows the list. */
  filtered?: boolean;
  /** Said when nothing fits the filters. */
  unmatched?: string;
  onClear?: () => void;
  /** The answer, of a list that has pages. */
  pages?: { page: number; total_pages: number };
  setPage?: (page: number) => void;
  /** Holds its place until it is known. */
  waiting?: ReactNode;
  /** Left out where the frame draws the items as its rows. */
  children?: (items: readonly Item[]) => ReactNode;
};

/** More than a phone's window has room for. */
const ON_VIEW = 12;

/** Whatever a list has to show, from its loading to its pager. */
export function ListBody<Item>({ list, items, failed, empty, search = '', pages = ONE, ...props }: Props<Item>) {
  const { t } = useTranslation();
  const { setPage = STAY, children = keepApart } = props;
  const { page, total_pages: last } = pages;
  usePageKept(page, last, setPage);
  const whole = useDeferredValue(items !== undefined, false); // what is on view is drawn before what lies below it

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
/** Rows that follow begin below an alert, and not at it. */
const keepApart = () => <View />;
