/*
 * Pins down rules behind the shop's home page, its cards and its lists, from banner links to the
 * summary of favourites. Times are passed in as fixed values, so the results don't depend on the
 * day of the run. The expected summaries are the Spanish texts that `translate` gives.
 */
import type { ConfigWindow } from '@/api/types/configWindow';
import { translate } from '@/core/translation';
import { favoritesSummary } from '@/features/buying/rules/favorites';
import { cardBadges } from '@/features/cards/rules/cardBadges';
import { RAIL_BEATS, untilBeat } from '@/features/cards/rules/railBeats';
import { bannerDestination, isSitePath } from '@/features/catalog/rules/banners';
import { narrows, storesFound } from '@/features/catalog/rules/finding';
import { highlightsOf } from '@/features/labels/rules/highlights';

// '/apiary' passes while '/api', '/api?x' and '/api/orders' don't, so the prefix counts only as a
// whole segment. Browsers read '//host' and a slash with a backslash as another host, although
// both begin like a path.
test.each([
  ['/product/abc?x=1', true],
  ['/apiary', true],
  ['/?wheel=1', true],
  ['//host/x', false],
  ['/\\host', false],
  ['https://host', false],
  ['product/abc', false],
  ['/api', false],
  ['/api?x', false],
  ['/api/orders', false],
  ['/docs/file.PDF#2', false],
])('a banner may lead to %s inside the app: %s', (path, inside) => {
  expect(isSitePath(path)).toBe(inside);
});

test('a banner without an address leads nowhere', () => {
  // The slug is no substitute: a banner of the kind 'url' needs its address.
  expect(bannerDestination({ target: 'url', targetSlug: 'x', targetUrl: null })).toBeNull();
  expect(bannerDestination({ target: 'product', targetSlug: 'cafe', targetUrl: null })).toEqual({
    kind: 'product',
    slug: 'cafe',
  });
});

describe('the badges of a card', () => {
  const now = Date.parse('2026-03-01T15:00:00Z'); // ten in the morning in the shop
  // `cutoff` is the day's last digit and the time: '1T23:00' becomes 2026-03-01T23:00:00Z.
  const window = (cutoff: string, today: boolean, full = false) =>
    ({ cutoff_at: `2026-03-0${cutoff}:00Z`, today, full }) as ConfigWindow;
  // The offer ends at 23:59 of the same day in the shop, which is five hours behind UTC. Of the
  // windows, only the one at 23:00 still brings the order today: the first is for another day, and
  // the second closes exactly at `now`.
  const facts = {
    stockLeft: 3,
    offerEndsAt: '2026-03-02T04:59:00Z',
    soldOut: false,
    openNow: true,
    windows: [window('2T15:00', false), window('1T15:00', true), window('1T23:00', true)],
    timeZone: 'America/Guayaquil',
  };

  // Each case changes some facts. An offer ending at 05:30Z runs until 00:30 of the next day in
  // the shop, so this isn't its last day. With the 23:00 window full, just the one closing at
  // `now` is left for today, and that is too late.
  test.each([
    [{}, { lastDay: true, fewLeft: true, arrivesToday: true }],
    [{ soldOut: true }, { lastDay: true, fewLeft: false, arrivesToday: false }],
    [
      { openNow: false, stockLeft: 0 },
      { lastDay: true, fewLeft: false, arrivesToday: false },
    ],
    [{ offerEndsAt: '2026-03-02T05:30:00Z' }, { lastDay: false, fewLeft: true, arrivesToday: true }],
    [
      { windows: [window('2T15:00', false), window('1T15:00', true), window('1T23:00', true, true)] },
      { lastDay: true, fewLeft: true, arrivesToday: false },
    ],
  ])('with %o', (others, badges) => {
    expect(cardBadges({ ...facts, ...others }, now)).toEqual(badges);
  });
});

test('the rails of the home page never move at once', () => {
  // The remainder gives each rail's place in the 4000 ms cycle, however many whole cycles it
  // waits. The four places lie 1000 ms apart.
  const moves = Object.values(RAIL_BEATS).map((beat) => (12_000 + untilBeat(beat, 4000, 12_000)) % 4000);
  expect(moves).toEqual([3950, 950, 1950, 2950]);
  expect(untilBeat(0.25, 4000, 12_000)).toBe(4950); // 950 would be too soon after the last
});

test('a description falls into its sentences', () => {
  // Bullets go only at the start of a line, and the blank line yields nothing. The point in 1.5
  // doesn't end a sentence, nor does the exclamation mark before a star.
  const text = '- Algodón.\r\n\n• Talla M. Única pieza de 1.5 m! * Lavar a mano';
  expect(highlightsOf(text)).toEqual(['Algodón.', 'Talla M.', 'Única pieza de 1.5 m! * Lavar a mano']);
  expect(highlightsOf(null)).toEqual([]);
});

test('stores are found by name or street, and filters count once something is chosen', () => {
  const stores = [
    { slug: 'zoro', name: 'Café Zoro', pickup_line: null },
    { slug: 'luna', name: 'Luna', pickup_line: 'Calle del Café' },
    { slug: 'sol', name: 'Sol', pickup_line: null },
  ];
  const found = (slug: string | null, search: string) => storesFound(stores, slug, search).map((store) => store.slug);
  // The search ignores case, accents and outer spaces. A chosen store and a search must both
  // match, so 'sol' with 'cafe' finds none.
  expect([found(null, ' CAFE '), found('sol', ''), found('sol', 'cafe')]).toEqual([['zoro', 'luna'], ['sol'], []]);
  expect(narrows({ colors: [], onOffer: false, search: '', sort: undefined })).toBe(false);
  // A lowest price of 0 is a choice too, so a check for truthy values wouldn't do.
  expect(narrows({ minPrice: 0 })).toBe(true);
});

test('the favourites that can be had now are summed up', () => {
  const favorite = (priceFrom: string, inStock = true) => ({ priceFrom, inStock, currency: 'USD' });
  expect(favoritesSummary(translate, [favorite('9.00', false)])).toBe('Ninguno tiene stock en este momento');
  // The one for 9.00 is out of stock and counts neither as available nor in the sum.
  expect(favoritesSummary(translate, [favorite('9.00', false), favorite('1.10')])).toBe('1 disponible ahora • $1,10');
  // 1.10 and 2.25 make 3.35; the wording for a joint price appears only from two on.
  expect(favoritesSummary(translate, [favorite('1.10'), favorite('2.25')])).toBe(
    '2 disponibles ahora • todo junto $3,35',
  );
});
