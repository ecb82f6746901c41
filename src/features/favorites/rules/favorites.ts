import type { Favorite } from '@/api/favoritesGateway';
import { formatMoney, fromCents, toCents } from '@/core/format/money';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';

/** Whether a stored value has what a favourite's card needs. */
export function isFavorite(stored: unknown): stored is Favorite {
  const { id, slug, priceFrom } = (stored ?? {}) as Partial<Record<keyof Favorite, unknown>>;
  return [id, slug, priceFrom].every((text) => typeof text === 'string');
}

/** How many favourites are in stock, and what they cost together. */
export function favoritesSummary(t: Translate, favorites: Pick<Favorite, 'inStock' | 'priceFrom' | 'currency'>[]) {
  const available = favorites.filter(({ inStock }) => inStock);
  if (!available.length) return t('favorites:summaryNone');
  const count = available.length;
  const total = fromCents(available.reduce((cents, { priceFrom }) => cents + toCents(priceFrom), 0));
  return joined(
    t('favorites:summaryAvailable', { count }),
    t('favorites:summaryTotal', { count, total: formatMoney(total, favorites[0]?.currency) }),
  );
}
