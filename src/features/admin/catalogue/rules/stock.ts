import type { LowStockLine } from '@/api/types/lowStockLine';
import type { PanelProduct } from '@/api/types/panelProduct';
import { mentions } from '@/core/format/mentions';

export type StockView = 'low' | 'all';

export type StockRow = LowStockLine;

export const stockRows = (products: readonly PanelProduct[]): StockRow[] =>
  products.flatMap((product) =>
    product.variants.map(({ id, name, sku, stock, low_stock_threshold }) => ({
      variant_id: id,
      variant_name: name,
      product_name: product.name,
      sku,
      stock,
      low_stock_threshold,
    })),
  );

export const lowStockMatching = <Line extends Pick<LowStockLine, 'product_name' | 'variant_name' | 'sku'>>(
  lines: readonly Line[],
  search: string,
) => lines.filter(({ product_name, variant_name, sku }) => mentions([product_name, variant_name, sku], search));
