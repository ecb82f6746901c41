import { compareText } from '@/core/format/locale';
import { firstName, formatList, initialOf, joined } from '@/core/format/wording';

test('lists and captions read as a sentence would', () => {
  expect([[], ['a'], ['a', 'b'], ['a', 'b', 'c']].map(formatList)).toEqual(['', 'a', 'a y b', 'a, b y c']);
  expect(joined('a', '', false, 0, null, 'b')).toBe('a • b');
});

test('names are told by their first word and letter, and sorted without their accents', () => {
  expect(['  Ana  María Vera', ' '].map(firstName)).toEqual(['Ana', '']);
  expect(['élida', ''].map(initialOf)).toEqual(['É', '']);
  expect(['Zoila', 'Ébano', 'ebano', 'Dulce'].sort(compareText)).toEqual(['Dulce', 'Ébano', 'ebano', 'Zoila']);
});
