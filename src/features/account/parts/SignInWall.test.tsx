import { GoogleSignin, statusCodes } from '@react-native-google-signin/google-signin';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { SignInWall } from '@/features/account/parts/SignInWall';

import { renderScreen } from '../../../../test/renderScreen';

const google = jest.mocked(GoogleSignin);
const cancelled = Object.assign(new Error(), { code: statusCodes.SIGN_IN_CANCELLED });
const PERSON = { id: '', email: '', name: null, givenName: null, familyName: null, photo: null };
const comeOutAs = (idToken: string) =>
  google.signIn.mockResolvedValueOnce({
    type: 'success',
    data: { idToken, serverAuthCode: null, scopes: [], user: PERSON },
  });

async function pressGoogle() {
  const onSignedIn = jest.fn();
  const app = await renderScreen(<SignInWall open onClose={jest.fn()} onSignedIn={onSignedIn} />);
  await waitFor(() => expect(google.configure).toHaveBeenCalled());
  fireEvent.press(await screen.findByText('Continuar con Google'));
  return { ...app, onSignedIn };
}

beforeEach(() => {
  jest.clearAllMocks();
});

test('a guest signs in on the spot, and the app keeps no access to the Google account', async () => {
  comeOutAs('google:lucia@varelo.test');
  const { onSignedIn } = await pressGoogle();
  await waitFor(() => expect(onSignedIn).toHaveBeenCalledTimes(1));
  expect(google.revokeAccess).toHaveBeenCalledTimes(1);
});

test.each([
  ['turning back', 'Se canceló', () => google.revokeAccess.mockRejectedValueOnce(new Error('nothing to revoke'))],
  ['a cancellation', 'Se canceló', () => google.signIn.mockRejectedValueOnce(cancelled)],
  ['a withheld address', 'permite compartirlo', () => comeOutAs('google:')],
  ['an unknown address', 'Todavía no hay una cuenta', () => comeOutAs('google:nadie@example.com')],
  ['no Play services', 'No se pudo iniciar', () => google.hasPlayServices.mockRejectedValueOnce(new Error())],
])('%s is told apart, and lets nobody in', async (_, reason, prepare) => {
  prepare();
  const { onSignedIn } = await pressGoogle();
  expect(await screen.findByText(new RegExp(reason))).toBeOnTheScreen();
  expect(onSignedIn).not.toHaveBeenCalled();
});
