import type { ProductSheetReport } from '@/api/types/productSheetReport';
import type { SheetRefusal } from '@/api/types/sheetRefusal';
import type { Translate } from '@/core/format/translation';
import type { TextKey } from '@/texts/es';

const MOST_LISTED = 30;
const HEADER_ROW = 1;

export const PLATFORM_SHEET_COLUMNS = [
  'name',
  'slug',
  'description',
  'category',
  'variant',
  'sku',
  'price',
  'cost',
  'low_stock_threshold',
  'stock',
  'active',
] as const;

export const STORE_SHEET_COLUMNS = PLATFORM_SHEET_COLUMNS.filter((column) => column !== 'cost');

export const CATEGORY_SHEET_COLUMNS = ['name', 'slug', 'commission_pct', 'position', 'active'] as const;

/** What the Excel file lists, and the column names in its first row. */
export type SheetShape =
  | { kind: 'products'; columns: readonly (typeof PLATFORM_SHEET_COLUMNS)[number][] }
  | { kind: 'categories'; columns: readonly (typeof CATEGORY_SHEET_COLUMNS)[number][] };

export function sheetCopy(t: Translate, kind: SheetShape['kind']) {
  const which = kind === 'categories' ? 'Categories' : '';
  return {
    title: t(`sheets:title${which}`),
    hint: t(`sheets:templateHint${which}`),
    templateFile: t(`sheets:templateFile${which}`),
  };
}

/** Each column with its description. */
export const columnTexts = (shape: SheetShape): { column: string; text: TextKey }[] =>
  shape.kind === 'products'
    ? shape.columns.map((column) => ({ column, text: `sheets:columns.products.${column}` }))
    : shape.columns.map((column) => ({ column, text: `sheets:columns.categories.${column}` }));

type Problem = SheetRefusal & { lastRow: number };

/** Rows with the same problem share a line if they follow each other: most files that are refused repeat one mistake. */
export function shownSheetErrors(refusals: readonly SheetRefusal[]) {
  const problems: Problem[] = [];
  for (const refusal of refusals) {
    const { row, column, code } = refusal;
    const same = problems.find((one) => one.lastRow === row - 1 && one.column === column && one.code === code);
    if (same) same.lastRow = row;
    else problems.push({ ...refusal, lastRow: row });
  }
  return { shown: problems.slice(0, MOST_LISTED), more: Math.max(0, problems.length - MOST_LISTED) };
}

function rowsOf(t: Translate, { row, lastRow }: Problem) {
  if (row === HEADER_ROW) return t('sheets:headerRow');
  return row === lastRow ? t('sheets:row', { row }) : t('sheets:rows', { row, lastRow });
}

export const sheetErrorLine = (t: Translate, problem: Problem) =>
  t('sheets:errorLine', {
    where: rowsOf(t, problem),
    column: problem.column,
    problem: t(`sheets:code.${problem.code}`),
  });

export const productsImported = (t: Translate, { products, variants }: ProductSheetReport) =>
  t('sheets:done', {
    products: t('sheets:products', { count: products }),
    variants: t('sheets:variants', { count: variants }),
  });
