import { act, renderHook, waitFor } from '@testing-library/react-native';

import { configureApi } from '@/core/server/transport';
import { registerRenewer, renewSession } from '@/core/session/renewal';
import { useApiImage } from '@/ui/model/useApiImage';

test('a protected picture isn’t confused with the one before', async () => {
  const answers: ((token: string) => void)[] = [];
  configureApi({ baseUrl: 'https://shop.test', getToken: () => new Promise((answer) => answers.push(answer)) });
  const { result, rerender } = renderHook(useApiImage, { initialProps: '/api/a' as string | null });
  rerender('/api/b');

  await act(async () => answers[0]!('first'));
  expect(result.current).toBeNull();
  answers[1]!('second');
  const second = { uri: 'https://shop.test/api/b', headers: { Authorization: 'Bearer second' } };
  await waitFor(() => expect(result.current).toEqual(second));

  rerender('/api/a');
  expect(result.current).toBeNull();
  rerender(null);
  expect(result.current).toBeNull();
});

test('a picture refused for an expired token gets the new one', async () => {
  let token = 'expired';
  configureApi({ baseUrl: 'https://shop.test', getToken: async () => token });
  const { result } = renderHook(useApiImage, { initialProps: '/api/a' });
  await waitFor(() => expect(result.current?.headers).toEqual({ Authorization: 'Bearer expired' }));

  registerRenewer(async () => (token = 'new'));
  await act(renewSession);
  await waitFor(() => expect(result.current?.headers).toEqual({ Authorization: 'Bearer new' }));
});
