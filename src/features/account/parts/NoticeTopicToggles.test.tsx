import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { NoticeTopicToggles } from '@/features/account/parts/NoticeTopicToggles';

import { renderScreen } from '../../../../test/renderScreen';

test('a late answer about one topic takes back nothing that was chosen for another, and two taps are one', async () => {
  const { db, requests } = await renderScreen(<NoticeTopicToggles />, { as: 'customer' });
  db.switches.set('chooseNoticeTopic', { wait: 100, times: 1 });
  for (const name of ['Nuevas ofertas', 'Premios en tu chat']) {
    const topic = await screen.findByRole('switch', { name });
    act(() => {
      fireEvent.press(topic);
      fireEvent.press(topic); // before anything is drawn
    });
  }

  await waitFor(() => expect(screen.getAllByRole('switch', { checked: false, busy: false })).toHaveLength(2));
  expect(requests().filter((request) => request.startsWith('PUT'))).toHaveLength(2);
});
