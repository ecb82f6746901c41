import { translate } from '@/core/format/translation';
import { filterChips } from '@/features/catalogue/rules/filterChips';
import { chosenCount, type ShelfDrawer, type ShelfFilterValue } from '@/features/catalogue/rules/shelfFilters';

const config = {
  price_brackets: ['10.00', '25.00'],
  discount_brackets: [20],
  rating_brackets: [4],
  new_product_days: 15,
  currency: 'USD',
};
const colors = [
  { name: 'Rojo', swatch: '#ff0000' },
  { name: 'Azul', swatch: '#0000ff' },
];

function afterPressing(...presses: (readonly [ShelfDrawer, number])[]) {
  return presses.reduce<ShelfFilterValue>(
    (value, [drawer, index]) => ({
      ...value,
      ...filterChips(translate, value, { config, colors })[drawer][index]!.change,
    }),
    {},
  );
}

test.each<[string, [ShelfDrawer, number][], ShelfFilterValue, number]>([
  ['the first band has no floor', [['price', 0]], { maxPrice: '10.00' }, 1],
  [
    'the last band drops the ceiling of the one before',
    [
      ['price', 1],
      ['price', 2],
    ],
    { minPrice: '25.00' },
    1,
  ],
  [
    'a band pressed twice is none',
    [
      ['price', 1],
      ['price', 1],
    ],
    {},
    0,
  ],
  [
    'a chip is the same in both of its drawers',
    [
      ['suggested', 0],
      ['offers', 0],
    ],
    {},
    0,
  ],
  [
    'colours add up, and leave one by one',
    [
      ['colors', 0],
      ['colors', 1],
      ['colors', 0],
    ],
    { colors: ['Azul'] },
    1,
  ],
  [
    'an order pressed twice stays',
    [
      ['sort', 1],
      ['sort', 1],
    ],
    { sort: 'price', direction: 'asc' },
    1,
  ],
  [
    'the usual order is no choice',
    [
      ['sort', 2],
      ['sort', 0],
    ],
    {},
    0,
  ],
  [
    'each offer chip counts',
    [
      ['offers', 0],
      ['offers', 1],
      ['offers', 2],
    ],
    { onOffer: true, endsToday: true, minDiscount: 20 },
    3,
  ],
])('%s', (_, presses, value, count) => {
  expect(afterPressing(...presses)).toEqual(value);
  expect(chosenCount(afterPressing(...presses))).toBe(count);
});

test('a shop without brackets or new products offers no chips for them', () => {
  const bare = { ...config, price_brackets: [], discount_brackets: [], rating_brackets: [], new_product_days: 0 };
  const { quick, stock } = filterChips(translate, {}, { config: bare });
  expect(quick.map(({ label }) => label)).toEqual(['En oferta', 'Último día', 'Con stock']);
  expect(stock).toHaveLength(1);
});
