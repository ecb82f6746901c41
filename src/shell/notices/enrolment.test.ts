import Constants from 'expo-constants';
import { getExpoPushTokenAsync, requestPermissionsAsync } from 'expo-notifications';

import { sessionGateway } from '@/api/sessionGateway';
import { enroll, hushedOnSignOut } from '@/shell/notices/enrolment';

import { startRuntime } from '../../../test/startRuntime';

const { signOut } = hushedOnSignOut(sessionGateway);
const config = Constants.expoConfig!;
beforeEach(() => {
  config.extra = { eas: { projectId: 'varelo' } };
});

test('signing out ends this phone’s notices, also while it is still registering', async () => {
  const { db, requests } = await startRuntime({ as: 'customer' });
  enroll();
  await signOut();
  expect(requests()).toEqual([
    'POST /api/devices',
    expect.stringMatching(/^DELETE \/api\/devices\/.{36}$/),
    'POST /api/auth/logout',
  ]);
  expect(db.devices.size).toBe(0);
});

test('without an answer, signing out takes a few seconds at most', async () => {
  const { db } = await startRuntime({ as: 'customer' });
  let answer = () => {};
  db.switches.set('*', { wait: new Promise<void>((resolve) => (answer = resolve)) });
  jest.useFakeTimers();
  const left = jest.fn();
  enroll();
  void signOut().then(left);
  await jest.advanceTimersByTimeAsync(6000);
  expect(left).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
  answer();
});

test.each<[string, () => unknown]>([
  ['a push project', () => (config.extra = {})],
  ['permission', () => jest.mocked(requestPermissionsAsync).mockResolvedValueOnce({ granted: false } as never)],
  ['an answer of the push service', () => jest.mocked(getExpoPushTokenAsync).mockRejectedValueOnce(new Error('off'))],
])('without %s the phone isn’t enrolled, and nobody notices', async (_, prepare) => {
  const { requests } = await startRuntime({ as: 'customer' });
  prepare();
  enroll();
  await signOut();
  expect(requests()).toEqual(['POST /api/auth/logout']);
});
