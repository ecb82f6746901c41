import { useQueryClient } from '@tanstack/react-query';

import { getReadAccountClosureQueryKey, useReadAccountClosure } from '@/api/auth/auth';
import { useTranslation } from '@/core/format/translation';
import { apiStatus } from '@/core/server/failure';
import type { Session } from '@/core/session/createSession';
import { sessionNumber } from '@/core/session/sessionNumber';
import { useSession } from '@/core/session/SessionProvider';
import { useDialog } from '@/ui/model/useDialog';

/** The dialog to delete an account, and the open matters that prevent it. */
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
    /** Opens the dialog, and refetches what is pending. */
    ask: () => {
      void cache.resetQueries({ queryKey: getReadAccountClosureQueryKey() });
      dialog.open(true);
    },
    /** Undefined until they have loaded. */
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

/** Closes the account. If no answer came, refetching the account tells whether it still exists. */
async function endWithAccount({ closeAccount, refreshUser }: Session) {
  const begun = sessionNumber();
  try {
    await closeAccount();
  } catch (failure) {
    if (apiStatus(failure) === 401) throw failure; // the session had ended before, so the account still exists
    await refreshUser().catch(() => null);
    if (begun === sessionNumber()) throw failure;
  }
}
