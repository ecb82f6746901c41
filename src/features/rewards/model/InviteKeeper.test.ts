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

test('an invitation outlives a restart, and ends with the sign-in that it was for', async () => {
  const app = await startWith(' AMIGA7 ');
  await waitFor(() => expect(heldInvite()).toBe('AMIGA7'));

  await act(() => app.model.signInWithPassword(people.vendor.email, PASSWORD));
  expect([heldInvite(), await inviteStorage.get()]).toEqual(['', null]);
  await act(() => app.model.signOut());
  expect(heldInvite()).toBe('');
});

test('the link opened last counts, not the one stored before', async () => {
  await startWith('ANTES1', 'AHORA2');
  holdInvite('   ');
  expect([heldInvite(), await inviteStorage.get()]).toEqual(['AHORA2', 'AHORA2']);
});

test('what no sign-in would take is neither held nor kept', async () => {
  await startWith('X'.repeat(21));
  await waitFor(async () => expect(await inviteStorage.get()).toBeNull());
  expect(heldInvite()).toBe('');
});
