import type { PublicConfig } from '@/api/types/publicConfig';
import type { ShelfColour } from '@/api/types/shelfColour';
import type { Store } from '@/api/types/store';
import { formatMoney } from '@/core/format/money';
import { formatPercent } from '@/core/format/numbers';
import type { Translate } from '@/core/format/translation';
import type { ShelfDrawer, ShelfFilterValue } from '@/features/catalogue/rules/shelfFilters';

/** `change` holds the filter fields that a press sets. */
export type FilterChip = { key: string; label: string; selected: boolean; change: ShelfFilterValue; swatch?: string };

type Brackets = Pick<
  PublicConfig,
  'price_brackets' | 'discount_brackets' | 'rating_brackets' | 'new_product_days' | 'currency'
>;

/** The available choices. Those that haven't loaded have no chips. */
type Choices = {
  config?: Brackets;
  colors?: Pick<ShelfColour, 'name' | 'swatch'>[];
  stores?: Pick<Store, 'slug' | 'name' | 'is_platform'>[];
};

const ORDERS = [
  { name: 'Relevance', sort: undefined, direction: undefined },
  { name: 'Cheapest', sort: 'price', direction: 'asc' },
  { name: 'Dearest', sort: 'price', direction: 'desc' },
  { name: 'Rated', sort: 'rating', direction: 'desc' },
  { name: 'Newest', sort: 'created_at', direction: 'desc' },
] as const;

/** The chips of each group of filters, and the `quick` ones beside the filter button. */
export function filterChips(
  t: Translate,
  value: ShelfFilterValue,
  { config, colors = [], stores = [] }: Choices,
): Record<ShelfDrawer | 'quick', FilterChip[]> {
  const toggle = (label: string, choice: ShelfFilterValue) => toggleChip(value, label, choice);
  const onOffer = toggle(t('home:filters.onOffer'), { onOffer: true });
  const endsToday = toggle(t('home:filters.endsToday'), { endsToday: true });
  const inStock = toggle(t('home:filters.inStock'), { inStock: true });
  const days = config?.new_product_days ?? 0;
  const isNew = days > 0 ? [toggle(t('home:filters.isNew', { count: days }), { isNew: true })] : [];
  const discounts = (config?.discount_brackets ?? []).map((minDiscount) =>
    toggle(t('home:filters.discount', { percent: formatPercent(minDiscount, 0) }), { minDiscount }),
  );
  const rating = (config?.rating_brackets ?? []).map((minRating) =>
    toggle(t('home:filters.rated', { count: minRating }), { minRating }),
  );
  const price = priceBands(t, config?.price_brackets ?? [], config?.currency).map(({ label, ...bounds }) =>
    toggle(label, bounds),
  );

  return {
    quick: [onOffer, endsToday, inStock, ...rating, ...price],
    suggested: [onOffer, endsToday, inStock, ...isNew],
    offers: [onOffer, endsToday, ...discounts],
    rating,
    price,
    stock: [inStock, ...isNew],
    colors: colors.map((color) => colorChip(value.colors ?? [], color)),
    stores: stores.map(({ slug, name, is_platform }) =>
      toggle(is_platform ? t('home:filters.official') : name, { vendor: slug }),
    ),
    sort: ORDERS.map(({ name, ...change }) => ({
      key: name,
      label: t(`home:filters.sort${name}`),
      selected: isChosen(value, change),
      change,
    })),
  };
}

/** Each band sets both bounds, so that it replaces the one chosen before. */
function priceBands(t: Translate, brackets: string[], currency?: string) {
  const money = (amount: string) => formatMoney(amount, currency);
  const last = brackets.at(-1);
  const closed = brackets.map((maxPrice, index) => {
    const minPrice = brackets[index - 1];
    const label = minPrice
      ? t('home:filters.between', { from: money(minPrice), to: money(maxPrice) })
      : t('home:filters.upTo', { amount: money(maxPrice) });
    return { label, minPrice, maxPrice };
  });
  return last
    ? [...closed, { label: t('home:filters.over', { amount: money(last) }), minPrice: last, maxPrice: undefined }]
    : closed;
}

function toggleChip(value: ShelfFilterValue, label: string, choice: ShelfFilterValue): FilterChip {
  const selected = isChosen(value, choice);
  const undone = Object.fromEntries(fieldsOf(choice).map((field) => [field, undefined]));
  return { key: JSON.stringify(choice), label, selected, change: selected ? undone : choice };
}

function colorChip(chosen: string[], { name, swatch }: Pick<ShelfColour, 'name' | 'swatch'>): FilterChip {
  const selected = chosen.includes(name);
  const colors = selected ? chosen.filter((other) => other !== name) : [...chosen, name];
  return { key: name, label: name, swatch: swatch ?? undefined, selected, change: { colors } };
}

const fieldsOf = (choice: ShelfFilterValue) => Object.keys(choice) as (keyof ShelfFilterValue)[];

const isChosen = (value: ShelfFilterValue, choice: ShelfFilterValue) =>
  fieldsOf(choice).every((field) => value[field] === choice[field]);
