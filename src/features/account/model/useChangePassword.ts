import { useState } from 'react';

import { mayHaveSucceeded } from '@/core/server/failure';
import type { SessionUser } from '@/core/session/createSession';
import { owedPath } from '@/core/session/requiredPages';
import { useSession } from '@/core/session/SessionProvider';
import { useNavigateWhen } from '@/core/useNavigateWhen';
import { useGuard } from '@/design/buttons/useGuard';
import { failureKey } from '@/features/account/rules/refusals';
import type { TextKey } from '@/texts/es';

/** In code units, as the server counts them. */
const SHORTEST = 8;

const FIELDS = ['current', 'new', 'confirm'] as const;
type Field = (typeof FIELDS)[number];
type Passwords = Record<Field, string>;

/** What is wrong, and with which field; with none when the server couldn't tell. */
type Failure = { field: Field | null; key: TextKey };

/** Calls back once nothing more is owed, if the page is still in front; the page's guard leads to what else is owed. */
export function useChangePassword(onChanged: (user: SessionUser) => void) {
  const { changePassword } = useSession();
  const [passwords, setPasswords] = useState<Passwords>({ current: '', new: '', confirm: '' });
  const [failure, setFailure] = useState<Failure | null>(null);
  const [changed, setChanged] = useState<SessionUser | null>(null);
  const { busy, guard } = useGuard();
  /** New passwords that got no answer: the server may have taken any of them all the same. */
  const [unanswered, setUnanswered] = useState<string[]>([]);
  useNavigateWhen(changed, onChanged);

  /** With the first of these that the server knows as the current one. */
  const send = (chosen: string, current: string, ...others: string[]): Promise<SessionUser> =>
    changePassword(current, chosen).catch((reason) => {
      const [next, ...rest] = others;
      if (mayHaveSucceeded(reason)) setUnanswered([...new Set([...unanswered, chosen])]);
      else if (next !== undefined && refusalOf(reason).field === 'current') return send(chosen, next, ...rest);
      throw reason;
    });

  const save = guard(async () => {
    const fault = faultIn(passwords);
    setFailure(fault);
    if (fault) return;
    await send(passwords.new, passwords.current, ...unanswered).then(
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
