import { act, fireEvent, screen } from '@testing-library/react-native';

import { ChallengeSection } from '@/features/admin/promotions/parts/ChallengeSection';

import { renderScreen } from '../../../../../test/renderScreen';

test('a prize whose handover seemed to fail is handed over when somebody asks again, and not before', async () => {
  const { db, cache, requests } = await renderScreen(<ChallengeSection />, { as: 'merchandiser' });
  const deliver = () => fireEvent.press(screen.getAllByRole('button', { name: 'Marcar como entregado' })[0]!);
  await screen.findAllByRole('button', { name: 'Marcar como entregado' });
  db.switches.set('*', { lose: 'request' });
  deliver();
  await screen.findByText('Algo salió mal');

  db.switches.clear();
  await act(() => cache.invalidateQueries());
  deliver();
  await screen.findByText('Premio entregado');
  expect(requests().filter((request) => request.endsWith('/deliver'))).toHaveLength(2);
});
