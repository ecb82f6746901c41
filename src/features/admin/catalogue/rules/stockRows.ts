import type { LowStockLine } from '@/api/types/lowStockLine';
import type { PanelProduct } from '@/api/types/panelProduct';

export type StockView = 'low' | 'all';

/** A variant on the stock desk, low or not. */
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
