import { act, waitFor } from '@testing-library/react-native';

import { useWeekEditor } from '@/features/vendor/store/model/useWeekEditor';

import { people } from '../../../../../backend/people';
import { renderModel } from '../../../../../test/renderModel';

test('a day that another device has changed keeps its hours when another one is saved', async () => {
  const app = await renderModel(useWeekEditor, {
    as: 'vendor',
    prepare: ({ switches }) => void switches.set('sockets', { lose: 'request' }),
  });
  const store = app.db.stores.get(people.vendor.vendor_id!)!;
  const hours = (weekday: number, opens_at: string) => ({ weekday, opens_at, closes_at: '20:00' });
  await waitFor(() => expect(app.model.week).not.toBeNull());

  act(() => app.model.touch(4, { open: true, spans: [{ opens: '08:00', closes: '20:00' }] }));
  store.hours = [hours(1, '11:00'), hours(4, '09:00')];
  await act(() => app.model.save());
  expect(store.hours).toEqual([hours(1, '11:00'), hours(4, '08:00')]);
  expect(app.model.week![1]!.spans).toEqual([{ opens: '11:00', closes: '20:00' }]);
});
