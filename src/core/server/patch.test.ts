import { createPatcher } from '@/core/server/patch';

test('an edit sends its changed fields, and those of an earlier try without an answer', async () => {
  const patch = createPatcher({ price: '10', name: 'Pan', days: [1, 2] });
  const sent: object[] = [];
  const send = (changes: object) => {
    sent.push(changes);
    return sent.length === 2 ? Promise.reject(new Error('No answer')) : Promise.resolve();
  };

  await patch({ price: '10', name: 'Pan de agua', days: [1, 2] }, send);
  await patch({ price: '12', name: 'Pan', days: [1, 2] }, send).catch(() => null);
  await patch({ price: '10', name: 'Pan', days: [2] }, send);
  expect(sent).toEqual([{ name: 'Pan de agua' }, { price: '12' }, { price: '10', days: [2] }]);
});
