import { glanceAt, remarkFor } from '@/features/assistant/rules/remarks';

const plain = { id: 'p', name: 'Pan', rating: null, onOffer: false, fewLeft: false, inStock: true };

test.each([
  [{ onOffer: true, rating: 4.7 }, 0.1, 'loved'],
  [{ rating: 3 }, 0, 'goodChoice'],
  [{ rating: 2.9, onOffer: true }, 0, 'moreOptions'],
  [{ rating: 2, inStock: false }, 0.49, 'lookAlike'],
  [{}, 0.5, undefined],
])('about a product with %j and a draw of %d the assistant says %s', (facts, draw, name) => {
  expect(remarkFor({ kind: 'product', facts: { ...plain, ...facts } }, draw)?.key.split('.')[1]).toBe(name);
});

test.each([
  [{ fewLeft: true }, 'glanceGoing', 'glanceSee'],
  [{ inStock: false }, 'glanceSoldOut', 'glanceSoldOut'],
])('a glance at a product with %j, after %s, is %s', (facts, last, name) => {
  expect(glanceAt({ ...plain, ...facts }, 'pan', 0.5, `assistant:remarks.${last}`).key).toBe(
    `assistant:remarks.${name}`,
  );
});
