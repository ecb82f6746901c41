import type { UseQueryResult } from '@tanstack/react-query';
import Plus from 'lucide-react-native/icons/plus';
import { type ReactNode, useState } from 'react';

import { mentions } from '@/core/format/mentions';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Text } from '@/design/Text';
import { RowFailure } from '@/features/admin/parts/RowFailure';
import { Section } from '@/ui/blocks/Section';
import { SearchField } from '@/ui/fields/SearchField';
import type { EmptyStateProps } from '@/ui/lists/EmptyState';
import { ListBody } from '@/ui/lists/ListBody';

type Props<Row> = {
  title: string;
  caption?: string;
  /** The button that adds a row. It stands beside the title and in the empty state. */
  action: { label: string; onPress: () => void };
  list: UseQueryResult<Row[], unknown>;
  search?: { placeholder: string; textOf: (row: Row) => string };
  /** The failure of a change without a dialog of its own. */
  failure?: string | null;
  failed: string;
  empty: Pick<EmptyStateProps, 'icon' | 'title' | 'description'>;
  children: (rows: readonly Row[]) => ReactNode;
};

/** A titled list with a button to add a row. */
export function ListSection<Row>({
  title,
  caption,
  action,
  list,
  search,
  failure,
  failed,
  empty,
  children,
}: Props<Row>) {
  const [sought, setSought] = useState('');
  return (
    <Section wrap title={title} action={<ActionButton size="sm" icon={Plus} {...action} />}>
      {caption && (
        <Text size="label" className="text-app-text-muted">
          {caption}
        </Text>
      )}
      {search && <SearchField value={sought} onChange={setSought} placeholder={search.placeholder} />}
      {failure && <RowFailure text={failure} />}
      <ListBody
        list={list}
        items={search ? list.data?.filter((row) => mentions([search.textOf(row)], sought)) : list.data}
        search={sought}
        onClear={() => setSought('')}
        failed={failed}
        empty={{ ...empty, actionLabel: action.label, onAction: action.onPress }}
      >
        {children}
      </ListBody>
    </Section>
  );
}
