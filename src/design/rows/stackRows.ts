/*
 * Wraps each item with the name of its list, so that keys, types and rendering go back to the
 * right model.
 */
import type { RowsModel } from '@/design/rows/RowList';

/** Joins two lists, one above the other, into one. */
export function stackRows<A, B>(upper: RowsModel<A>, lower: RowsModel<B>): RowsModel<{ upper: A } | { lower: B }> {
  return {
    data: [...upper.data.map((row) => ({ upper: row })), ...lower.data.map((row) => ({ lower: row }))],
    // The prefix keeps keys unique: an item "5" in both lists becomes "upper 5" and "lower 5".
    keyOf: (row) => ('upper' in row ? `upper ${upper.keyOf(row.upper)}` : `lower ${lower.keyOf(row.lower)}`),
    typeOf: (row) => ('upper' in row ? 'upper' : 'lower'),
    render: (row) => ('upper' in row ? upper.render(row.upper) : lower.render(row.lower)),
  };
}
