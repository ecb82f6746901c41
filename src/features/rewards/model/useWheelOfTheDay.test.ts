import { act, waitFor } from '@testing-library/react-native';

import { useWheelOfTheDay } from '@/features/rewards/model/useWheelOfTheDay';
import { markLaunched } from '@/shell/launch/launch';

import { DAY } from '../../../../backend/clock';
import { renderModel } from '../../../../test/renderModel';

afterEach(() => {
  jest.useRealTimers();
});

test('an app that stays open for days offers the wheel every day', async () => {
  jest.useFakeTimers();
  markLaunched();
  const app = await renderModel(() => useWheelOfTheDay({ greets: true }), {
    as: 'customer',
    prepare: (db) => db.coins.clear(),
  });
  for (let day = 1; day <= 3; day++) {
    await waitFor(() => expect(app.model).toMatchObject({ open: true, phase: 'ready' }));
    await act(async () => {
      app.model.spin();
      app.model.spin();
    });
    await waitFor(() => expect(app.model).toMatchObject({ phase: 'won', available: false }));
    act(() => app.model.close());
    expect(app.model.phase).toBe('won');

    await act(() => jest.advanceTimersByTimeAsync(DAY));
    await act(() => app.cache.invalidateQueries());
  }
  expect(app.requests().filter((one) => one === 'POST /api/coins/wheel/spin')).toHaveLength(3);
});
