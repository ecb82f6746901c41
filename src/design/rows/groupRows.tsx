import type { ReactElement } from 'react';

import type { RowsModel } from '@/design/rows/RowList';
import { RowSegment } from '@/design/rows/RowSegment';

/** Rows in one card, like `RowGroup`, but for a long list, which renders only the visible ones. */
export function groupRows<T>(
  data: readonly T[],
  keyOf: (row: T) => string,
  render: (row: T, last: boolean) => ReactElement,
): RowsModel<T> {
  return {
    data,
    keyOf,
    render: (row) => {
      const last = row === data.at(-1);
      return (
        <RowSegment first={row === data[0]} last={last}>
          {render(row, last)}
        </RowSegment>
      );
    },
  };
}
