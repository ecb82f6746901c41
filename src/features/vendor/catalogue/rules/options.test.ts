import { translate } from '@/core/format/translation';
import { combinationsOf, freshCount } from '@/features/vendor/catalogue/rules/combinations';
import { BLANK_OPTION, withTone } from '@/features/vendor/catalogue/rules/ownOption';
import { wheelLayout, wheelToneName } from '@/features/vendor/catalogue/rules/wheel';

const list = (attribute_id: string, labels: string[]) => ({
  attribute_id,
  values: labels.map((label) => ({ attribute_value_id: label.toLowerCase(), label, swatch: null })),
});
const LISTS = [list('colour', ['Rojo', 'Azul']), list('cut', ['Recto']), list('size', ['S', 'L', 'XL'])];
const PICKS = { size: ['xl', 'gone', 'l'], colour: ['azul', 'rojo'] };

test("combinations follow the category's order, however they were ticked", () => {
  const names = combinationsOf(LISTS, PICKS).map(({ name }) => name);
  expect(names).toEqual(['Rojo • L', 'Rojo • XL', 'Azul • L', 'Azul • XL']);
  expect(combinationsOf(LISTS, {})).toEqual([]);
});

test.each([
  ['made of the same options', [{ name: 'Otro nombre', option_ids: ['l', 'rojo'] }], 3],
  ['named the same by hand', [{ name: 'Rojo • XL', option_ids: [] }], 3],
  ['named as one and made of another', [{ name: 'Rojo • XL', option_ids: ['azul', 'l'] }], 2],
  ['made of more options', [{ name: 'Rojo • Recto • L', option_ids: ['rojo', 'recto', 'l'] }], 4],
  [
    'held twice',
    [
      { name: 'Rojo • L', option_ids: [] },
      { name: 'Rojo / L', option_ids: ['rojo', 'l'] },
    ],
    3,
  ],
])('a variant %s', (_, held, fresh) => {
  expect(freshCount(LISTS, PICKS, held)).toBe(fresh);
});

test('a billion combinations are counted, and only the first are built', () => {
  const lists = 'abcdefghi'.split('').map((id) =>
    list(
      id,
      '0123456789'.split('').map((digit) => id + digit),
    ),
  );
  const picks = Object.fromEntries(lists.map((one) => [one.attribute_id, one.values.map(({ label }) => label)]));
  expect(freshCount(lists, picks, [])).toBe(1e9);
  expect(combinationsOf(lists, picks, 100).at(-1)?.key).toBe('a0+b0+c0+d0+e0+f0+g0+h9+i9');
});

test('a label follows the wheel until the store types its own', () => {
  const red = withTone(withTone(BLANK_OPTION, '#CC0000', 'Rojo oscuro'), '#FF0000', 'Rojo');
  expect(red.label).toBe('Rojo');
  expect(withTone(red, null, null)).toEqual(BLANK_OPTION);
  expect(withTone({ ...red, label: 'Sangre' }, '#CC0000', 'Rojo oscuro').label).toBe('Sangre');
});

test.each([
  ['Amarillo muy claro', '#FFFFCC', 170, 130],
  ['Naranja', '#FF8000', 230, 66],
  ['Rosa muy oscuro', '#99004D', 330, 170],
])('"%s" is %s, and lies at %d, %d of a wheel of 340', (name, swatch, x, y) => {
  const place = wheelLayout(340).tones.find(({ tone }) => wheelToneName(tone, translate) === name)!;
  expect(place.tone.swatch).toBe(swatch);
  expect([place.left + place.width / 2, place.top + place.height / 2].map(Math.round)).toEqual([x, y]);
});
