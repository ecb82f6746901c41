import { act, waitFor } from '@testing-library/react-native';

import { useSettings } from '@/features/admin/storefront/model/useSettings';

import { renderModel } from '../../../../../test/renderModel';

test('a setting that is saved as it was opened keeps what another device has written', async () => {
  const app = await renderModel(() => useSettings(), {
    as: 'admin',
    prepare: ({ switches }) => void switches.set('sockets', { lose: 'request' }),
  });
  const limit = () => app.model.settings?.find(({ row }) => row.key === 'cash_limit');
  await waitFor(() => expect(limit()).toBeDefined());
  act(() => app.model.editor.edit(limit()!));

  app.db.shop.cash_limit = '77.00';
  await act(async () => {
    await app.model.editor.modal.primary.onPress();
  });
  expect(app.db.shop.cash_limit).toBe('77.00');
  await waitFor(() => expect(limit()!.row.value).toBe('77.00'));
  expect(app.model.editor.subject).toBeNull();
});
