import { act, waitFor } from '@testing-library/react-native';

import { useAccountClosure } from '@/features/account/model/useAccountClosure';

import { renderModel } from '../../../../test/renderModel';

test('an account is not taken for closed because its session had ended elsewhere', async () => {
  const onClosed = jest.fn();
  const app = await renderModel(() => useAccountClosure(onClosed), { as: 'customerWithoutPhone' });
  act(() => app.model.ask());
  await waitFor(() => expect(app.model.blockers).toEqual([]));

  app.db.sessions.clear();
  await act(() => app.model.close());
  expect(onClosed).not.toHaveBeenCalled();
});
