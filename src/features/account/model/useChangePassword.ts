import { useState } from 'react';

import { sendOrFind } from '@/core/server/sendOrFind';
import type { SessionUser } from '@/core/session/createSession';
import { owedPath } from '@/core/session/requiredPages';
import { useSession } from '@/core/session/SessionProvider';
import { useNavigateWhen } from '@/core/useNavigateWhen';
import { useGuard } from '@/design/buttons/useGuard';
import { failureKey } from '@/features/account/rules/refusals';
import type { TextKey } from '@/texts/es';

/** In UTF-16 units, as the server counts them. */
const SHORTEST = 8;

const FIELDS = ['current', 'new', 'confirm'] as const;
type Field = (typeof FIELDS)[number];
type Passwords = Record<Field, string>;

/** The field is null if the failure has nothing to do with what was typed. */
type Failure = { field: Field | null; key: TextKey };

/** The form to change the password. `onChanged` isn't called if an agreement has to be accepted next: the router opens that. */
export function useChangePassword(onChanged: (user: SessionUser) => void) {
  const { changePassword } = useSession();
  const [passwords, setPasswords] = useState<Passwords>({ current: '', new: '', confirm: '' });
  const [failure, setFailure] = useState<Failure | null>(null);
  const [changed, setChanged] = useState<SessionUser | null>(null);
  const { busy, guard } = useGuard();
  useNavigateWhen(changed, onChanged);

  const save = guard(async () => {
    const fault = faultIn(passwords);
    setFailure(fault);
    if (fault) return;
    await sendOrFind(
      () => changePassword(passwords.current, passwords.new),
      () => changePassword(passwords.new, passwords.new), // succeeds if the server has saved the new one
    ).then(
      (user) => {
        if (!owedPath(user)) setChanged(user);
      },
      (reason) => setFailure(refusalOf(reason)),
    );
  });

  return {
    passwords,
    change: (field: Field) => (text: string) => setPasswords({ ...passwords, [field]: text }),
    failure,
    busy,
    save,
  };
}

function faultIn(passwords: Passwords): Failure | null {
  if (!passwords.current) return { field: 'current', key: 'validation.required' };
  if (passwords.new.length < SHORTEST) return { field: 'new', key: 'auth:changePassword.tooShort' };
  return passwords.new === passwords.confirm ? null : { field: 'confirm', key: 'auth:changePassword.mismatch' };
}

function refusalOf(reason: unknown): Failure {
  const wrong = 'auth:changePassword.wrongCurrent';
  const key = failureKey(reason, wrong);
  return { field: key === wrong ? 'current' : null, key };
}
