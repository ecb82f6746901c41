import { listOver, startEdit } from '@/core/edit';

test('an edit sends what was changed, and what a try without an answer may have changed', async () => {
  const edit = startEdit({ price: '10', name: 'Pan', days: [1, 2] });
  const sent: object[] = [];
  const send = (changes: object) => {
    sent.push(changes);
    return sent.length === 2 ? Promise.reject(new Error('No answer')) : Promise.resolve();
  };

  await edit({ price: '10', name: 'Pan de agua', days: [1, 2] }, send);
  await edit({ price: '12', name: 'Pan', days: [1, 2] }, send).catch(() => null);
  await edit({ price: '10', name: 'Pan', days: [2] }, send);
  expect(sent).toEqual([{ name: 'Pan de agua' }, { price: '12' }, { price: '10', days: [2] }]);
});

test.each([
  ['abc', 'acb', 'abc', 'acb'],
  ['abc', 'abd', 'abce', 'abed'],
  ['abc', 'abcd', 'bcd', 'bcd'],
  ['abc', 'abc', 'abcd', 'abc'],
])('%s that became %s here is saved over %s as %s', (opened, mine, now, saved) => {
  expect(listOver(Array.from(opened), Array.from(mine), Array.from(now)).join('')).toBe(saved);
});
