import { act, waitFor } from '@testing-library/react-native';

import { useStoreChat } from '@/features/admin/support/model/useStoreChat';
import { useChat } from '@/features/messaging/model/useChat';

import { isWaiting, productThreadOf, write } from '../../../../backend/messaging/threads';
import { people } from '../../../../backend/people';
import { renderModel } from '../../../../test/renderModel';

test.each([
  ['its store', 'vendor', useChat],
  ['the staff', 'support', useStoreChat],
] as const)('a question that %s has not seen yet is not settled with the one before', async (_, as, useOpened) => {
  const id = 'f0000000-0000-4000-8000-000000000001';
  const app = await renderModel(() => useOpened(id), {
    as,
    prepare: (db) => {
      const product = [...db.products.values()].find(({ vendor_id }) => vendor_id === people.vendor.vendor_id)!;
      write(db, productThreadOf(db, people.customerWithoutPhone, product, id), 'asker', 'Gracias.');
    },
  });
  await waitFor(() => expect(app.model.history.lines).toHaveLength(1));
  const thread = app.db.threads.get(id)!;

  app.db.sockets.clear();
  write(app.db, thread, 'asker', '¿Y en azul?');
  await act(() => app.model.settle());
  expect(app.model.history.lines).toHaveLength(2);
  expect(isWaiting(thread)).toBe(true);

  await act(() => app.model.settle());
  expect(isWaiting(thread)).toBe(false);
});
