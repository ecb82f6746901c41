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

export const shownSheetErrors = (refusals: readonly SheetRefusal[]) => ({
  shown: refusals.slice(0, MOST_LISTED),
  more: Math.max(0, refusals.length - MOST_LISTED),
});

export const sheetErrorLine = (t: Translate, { row, column, code }: SheetRefusal) =>
  t('sheets:errorLine', {
    where: row === HEADER_ROW ? t('sheets:headerRow') : t('sheets:row', { row }),
    column,
    problem: t(`sheets:code.${code}`),
  });

export const productsImported = (t: Translate, { products, variants }: ProductSheetReport) =>
  t('sheets:done', {
    products: t('sheets:products', { count: products }),
    variants: t('sheets:variants', { count: variants }),
  });
