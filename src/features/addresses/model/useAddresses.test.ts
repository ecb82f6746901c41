import { act, waitFor } from '@testing-library/react-native';

import { useAddresses } from '@/features/addresses/model/useAddresses';

import { fixedId } from '../../../../backend/fixedId';
import { people } from '../../../../backend/people';
import { renderModel } from '../../../../test/renderModel';

test('an address becomes the default as another device has just corrected it', async () => {
  const app = await renderModel(() => useAddresses(true), { as: 'customer' });
  await waitFor(() => expect(app.model.list.data).toHaveLength(2));
  const work = app.db.addresses.get(people.customer.id)!.get(fixedId('address-2'))!;
  const corrected = { ...work, reference: 'Edificio Mirador, piso 4' };
  app.db.addresses.get(people.customer.id)!.set(work.address_id, corrected);

  await act(() => app.model.makeDefault(app.model.list.data![1]!));
  expect(app.db.addresses.get(people.customer.id)!.get(work.address_id)).toEqual({ ...corrected, is_default: true });
});
