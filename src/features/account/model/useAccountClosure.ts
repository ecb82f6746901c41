import { useQueryClient } from '@tanstack/react-query';

import { getReadAccountClosureQueryKey, useReadAccountClosure } from '@/api/auth/auth';
import { useTranslation } from '@/core/format/translation';
import { apiStatus } from '@/core/server/failure';
import type { Session } from '@/core/session/createSession';
import { sessionNumber } from '@/core/session/sessionNumber';
import { useSession } from '@/core/session/SessionProvider';
import { useDialog } from '@/ui/model/useDialog';

/** The question before an account is closed for good, and what still keeps it from that. */
export function useAccountClosure(onClosed: () => void) {
  const { t } = useTranslation();
  const session = useSession();
  const cache = useQueryClient();
  const failed = t('auth:closure.failed');
  const dialog = useDialog<true>(failed, {
    byStatus: { 409: t('auth:closure.stillTied'), 503: t('auth:closure.unavailable') },
  });
  const { data, isError, refetch } = useReadAccountClosure({ query: { enabled: dialog.subject !== null } });

  return {
    /** Each time with fresh news of what is pending. */
    ask: () => {
      void cache.resetQueries({ queryKey: getReadAccountClosureQueryKey() });
      dialog.open(true);
    },
    /** Unknown until they are read. */
    blockers: data?.blockers,
    unreadable: !data && isError,
    modal: { ...dialog.modal, failure: dialog.modal.failure ?? (isError && !data ? failed : null) },
    close: () =>
      dialog.send(
        () =>
          endWithAccount(session).catch(async (failure) => {
            await refetch();
            throw failure;
          }),
        onClosed,
      ),
  };
}

/** The session ends with the account, also when the answer that said so got lost. */
async function endWithAccount({ closeAccount, refreshUser }: Session) {
  const begun = sessionNumber();
  try {
    await closeAccount();
  } catch (failure) {
    if (apiStatus(failure) === 401) throw failure; // it had ended before, and the account is still there
    await refreshUser().catch(() => null);
    if (begun === sessionNumber()) throw failure;
  }
}
