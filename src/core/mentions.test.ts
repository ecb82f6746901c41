import { mentions } from '@/core/mentions';

test.each([
  [['Tienda', 'Café Zoro'], ' CAFE ', true],
  [['Nandu'], 'ÑANDÚ', true],
  [['Café Zoro'], 'zorro', false],
  [[null, undefined], 'x', false],
  [[], ' ', true],
])('%j searched for "%s"', (texts, search, found) => {
  expect(mentions(texts, search)).toBe(found);
});
