import { act, waitFor } from '@testing-library/react-native';

import { dropInvite, heldInvite, holdInvite } from '@/core/session/inviteCode';
import { useSession } from '@/core/session/SessionProvider';
import { inviteStorage } from '@/core/storage/storage';
import { useInviteKeeper } from '@/features/rewards/model/InviteKeeper';

import { people, PASSWORD } from '../../../../backend/people';
import { renderModel } from '../../../../test/renderModel';

async function startWith(stored: string, opened = '') {
  dropInvite();
  await inviteStorage.set(stored);
  holdInvite(opened);
  return renderModel(() => {
    useInviteKeeper();
    return useSession();
  });
}

test('a guest’s invitation survives a restart, and is deleted by the sign-in', async () => {
  const app = await startWith(' AMIGA7 ');
  await waitFor(() => expect(heldInvite()).toBe('AMIGA7'));

  await act(() => app.model.signInWithPassword(people.vendor.email, PASSWORD));
  expect([heldInvite(), await inviteStorage.get()]).toEqual(['', null]);
  await act(() => app.model.signOut());
  expect(heldInvite()).toBe('');
});

test('an invitation link that was just opened replaces the stored one', async () => {
  await startWith('ANTES1', 'AHORA2');
  holdInvite('   ');
  expect([heldInvite(), await inviteStorage.get()]).toEqual(['AHORA2', 'AHORA2']);
});

test('a stored code that is too long is deleted', async () => {
  await startWith('X'.repeat(21));
  await waitFor(async () => expect(await inviteStorage.get()).toBeNull());
  expect(heldInvite()).toBe('');
});
