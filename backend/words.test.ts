import { matchesSearch } from './words';

test.each([
  ['café', 'Cafés molidos'],
  ['cafés', 'Café de altura'],
  ['uvas', 'Uva verde'],
  ['luces', 'Luz de noche'],
  ['meses', 'Plan de un mes'],
])('"%s" finds "%s"', (search, text) => {
  expect(matchesSearch(search, text)).toBe(true);
});
