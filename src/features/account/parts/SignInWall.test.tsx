import { GoogleSignin, statusCodes } from '@react-native-google-signin/google-signin';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { secureStorage } from '@/core/storage/storage';
import { SignInWall } from '@/features/account/parts/SignInWall';

import { renderScreen } from '../../../../test/renderScreen';
import type { Start } from '../../../../test/startRuntime';

const google = jest.mocked(GoogleSignin);
const cancelled = Object.assign(new Error(), { code: statusCodes.SIGN_IN_CANCELLED });
const PERSON = { id: '', email: '', name: null, givenName: null, familyName: null, photo: null };
const comeOutAs = (idToken: string) =>
  google.signIn.mockResolvedValueOnce({
    type: 'success',
    data: { idToken, serverAuthCode: null, scopes: [], user: PERSON },
  });

function Wall({ onSignedIn }: { onSignedIn: () => void }) {
  const [open, setOpen] = useState(true);
  return <SignInWall open={open} onClose={() => setOpen(false)} onSignedIn={onSignedIn} />;
}

async function pressGoogle(start?: Start) {
  const onSignedIn = jest.fn();
  const app = await renderScreen(<Wall onSignedIn={onSignedIn} />, start);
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

test('a guest who closes the wall during the sign-in is signed in, and stays on the page', async () => {
  comeOutAs('google:lucia@varelo.test');
  let answer = () => {};
  const { db, onSignedIn } = await pressGoogle({
    prepare: ({ switches }) =>
      switches.set('signInWithGoogle', { wait: new Promise<void>((resolve) => (answer = resolve)) }),
  });
  await waitFor(() => expect(db.usedGoogleTokens.size).toBe(1));
  fireEvent.press(screen.getByText('Seguir viendo productos'));

  answer();
  await waitFor(() => expect(secureStorage.get()).resolves.toBeTruthy());
  await act(async () => {});
  expect(onSignedIn).not.toHaveBeenCalled();
});

test.each([
  ['turning back', 'Se canceló', () => google.revokeAccess.mockRejectedValueOnce(new Error('nothing to revoke'))],
  ['a cancellation', 'Se canceló', () => google.signIn.mockRejectedValueOnce(cancelled)],
  ['a withheld address', 'permite compartirlo', () => comeOutAs('google:')],
  ['an unknown address', 'Todavía no hay una cuenta', () => comeOutAs('google:nadie@example.com')],
  ['no Play services', 'No se pudo iniciar', () => google.hasPlayServices.mockRejectedValueOnce(new Error())],
])('%s has its own text, and nobody is signed in', async (_, reason, prepare) => {
  prepare();
  const { onSignedIn } = await pressGoogle();
  expect(await screen.findByText(new RegExp(reason))).toBeOnTheScreen();
  expect(onSignedIn).not.toHaveBeenCalled();
});
