import { highlightsOf } from '@/features/productTags/rules/highlights';

test('a description falls into its sentences', () => {
  const text = '- Algodón.\r\n\n• Talla M. Única pieza de 1.5 m! * Lavar a mano';
  expect(highlightsOf(text)).toEqual(['Algodón.', 'Talla M.', 'Única pieza de 1.5 m! * Lavar a mano']);
  expect(highlightsOf(null)).toEqual([]);
});
