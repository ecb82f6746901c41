import type { LowStockLine } from '@/api/types/lowStockLine';
import { mentions } from '@/core/mentions';

export const lowStockMatching = <Line extends Pick<LowStockLine, 'product_name' | 'variant_name' | 'sku'>>(
  lines: readonly Line[],
  search: string,
) => lines.filter(({ product_name, variant_name, sku }) => mentions([product_name, variant_name, sku], search));

/** Cleans what is typed as units that come or go; a lone minus stays, since its digits are still to come. */
export const typedMovement = (text: string) => (text.trim().startsWith('-') ? '-' : '') + text.replace(/\D/g, '');
