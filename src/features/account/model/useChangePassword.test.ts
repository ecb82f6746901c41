import { act } from '@testing-library/react-native';

import { useChangePassword } from '@/features/account/model/useChangePassword';

import { people, PASSWORD } from '../../../../backend/people';
import { renderModel } from '../../../../test/renderModel';

test('a password that was chosen anew after lost answers is saved, whichever of the former ones had arrived', async () => {
  const onChanged = jest.fn();
  const app = await renderModel(() => useChangePassword(onChanged), { as: 'vendor' });
  const choose = async (chosen: string) => {
    for (const [field, text] of [
      ['current', PASSWORD],
      ['new', chosen],
      ['confirm', chosen],
    ] as const)
      act(() => app.model.change(field)(text));
    await act(async () => app.model.save());
  };

  app.db.switches.set('changeOwnPassword', { lose: 'answer', times: 1 });
  await choose('la primera');
  app.db.switches.set('changeOwnPassword', { lose: 'request', times: 1 });
  await choose('la segunda');
  expect(app.db.passwords.get(people.vendor.id)).toBe('la primera');

  await choose('la tercera');
  expect(app.model.failure).toBeNull();
  expect(app.db.passwords.get(people.vendor.id)).toBe('la tercera');

  // A proxy that has waited too long answers in the server's place, which saves it all the same.
  app.db.passwords.set(people.vendor.id, PASSWORD);
  app.db.switches.set('changeOwnPassword', { refuse: { status: 504 }, times: 1 });
  await choose('la cuarta');
  app.db.passwords.set(people.vendor.id, 'la cuarta');
  await choose('la quinta');
  expect(app.db.passwords.get(people.vendor.id)).toBe('la quinta');
});
