import { act, waitFor } from '@testing-library/react-native';

import { useStoreChat } from '@/features/admin/support/model/useStoreChat';
import { outboxOf, updateOutbox } from '@/features/messaging/model/outbox';
import { useChat } from '@/features/messaging/model/useChat';

import { closeAccount } from '../../../../backend/accounts/closure';
import type { Db } from '../../../../backend/db';
import { isWaiting, productThreadOf, write } from '../../../../backend/messaging/threads';
import { people } from '../../../../backend/people';
import { renderModel } from '../../../../test/renderModel';

const ID = 'f0000000-0000-4000-8000-000000000001';

function ask(db: Db) {
  const product = [...db.products.values()].find(({ vendor_id }) => vendor_id === people.vendor.vendor_id)!;
  write(db, productThreadOf(db, people.customerWithoutPhone, product, ID), 'asker', 'Gracias.');
}

test.each([
  ['its store', 'vendor', useChat],
  ['the staff', 'support', useStoreChat],
] as const)(
  'a question that %s has not seen yet stays open when the one before is marked as answered',
  async (_, as, useOpened) => {
    const app = await renderModel(() => useOpened(ID), { as, prepare: ask });
    await waitFor(() => expect(app.model.history.messages).toHaveLength(1));
    const thread = app.db.threads.get(ID)!;

    app.db.sockets.clear();
    write(app.db, thread, 'asker', '¿Y en azul?');
    await act(() => app.model.settle());
    expect(app.model.history.messages).toHaveLength(2);
    expect(isWaiting(thread)).toBe(true);

    await act(() => app.model.settle());
    expect(isWaiting(thread)).toBe(false);
  },
);

test('a refused answer to a closed account stays in the composer, and the page learns that the account is closed', async () => {
  const app = await renderModel(() => useChat(ID), { as: 'vendor', prepare: ask });
  await waitFor(() => expect(app.model.record.data).toMatchObject({ erased: false }));

  app.db.sockets.clear();
  closeAccount(app.db, people.customerWithoutPhone);
  updateOutbox(ID, { draft: 'Sí, en azul.' });
  await act(async () => app.model.sending.send());
  await waitFor(() => expect(app.model.record.data).toMatchObject({ erased: true }));
  expect(outboxOf(ID)).toMatchObject({ draft: 'Sí, en azul.', outgoing: [], failed: true });
});
