import type { CartLine } from '@/api/cartGateway';
import type { ProductVariant } from '@/api/types/productVariant';
import { formatMoney } from '@/core/format/money';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';

/** Whether all variants can be shown as dots of colour. */
export const paintedVariants = (variants: Pick<ProductVariant, 'swatch'>[]) =>
  variants.length > 0 && variants.every(({ swatch }) => swatch);

/** The units of a product in the cart, all its variants together. */
export const unitsOf = (lines: Pick<CartLine, 'productSlug' | 'quantity'>[], slug: string) =>
  lines.reduce((units, { productSlug, quantity }) => (productSlug === slug ? units + quantity : units), 0);

type Purchase = { chosen?: Pick<ProductVariant, 'currency'>; room: number; total: string };

/** With the sum, unless the cart already holds all units. */
export const addToCartLabel = (t: Translate, { chosen, room, total }: Purchase) =>
  joined(t('product:addToCart'), chosen && room > 0 && formatMoney(total, chosen.currency));
