import { act, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import type { Address } from '@/api/types/address';
import { useAddresses } from '@/features/addresses/model/useAddresses';
import { useAddressForm } from '@/features/addresses/model/useAddressForm';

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

test('another label leaves the door that was corrected on another device, and keeps one that was removed there', async () => {
  const saved = jest.fn();
  const app = await renderModel(
    () => {
      const list = useAddresses(true).list.data;
      const [opened] = useState({ at: null as Address | null });
      opened.at ??= list?.[1] ?? null;
      return useAddressForm({ editing: opened.at, isOpen: opened.at !== null, onSaved: saved });
    },
    { as: 'customer' },
  );
  await waitFor(() => expect(app.model.point).not.toBeNull());
  const addresses = app.db.addresses.get(people.customer.id)!;
  const corrected = { ...addresses.get(fixedId('address-2'))!, reference: 'Edificio Mirador, piso 4' };
  addresses.set(corrected.address_id, corrected);

  act(() => app.model.setLabel('Oficina'));
  await act(() => app.model.save());
  expect(addresses.get(corrected.address_id)).toEqual({ ...corrected, label: 'Oficina' });

  addresses.delete(corrected.address_id);
  await act(() => app.model.save());
  expect([...addresses.values()]).toMatchObject([{ label: 'Casa' }, { label: 'Oficina', line: corrected.line }]);
  expect(saved).toHaveBeenCalledTimes(2);
});
