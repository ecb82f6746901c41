import { useTranslation } from '@/core/format/translation';
import { formatList } from '@/core/format/wording';
import { closureMessage } from '@/core/session/roles';
import { useSession } from '@/core/session/SessionProvider';
import { Loading } from '@/design/feedback/Loading';
import type { useAccountClosure } from '@/features/account/model/useAccountClosure';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';

/** Names the open matters that prevent deleting the account, or else what is deleted with it. */
export function CloseAccountModal({ closure }: { closure: ReturnType<typeof useAccountClosure> }) {
  const { t } = useTranslation();
  const { user } = useSession();
  const { blockers, unreadable, modal, close } = closure;
  const blocked = !!blockers?.length;
  const closable = blockers?.length === 0;

  const message = () => {
    if (blocked)
      return t('auth:closure.blocked', {
        reasons: formatList(blockers.map((one) => t(`auth:closure.blocker.${one}`))),
      });
    return closable || unreadable ? closureMessage(t, user?.role) : <Loading size="inline" />;
  };

  return (
    <ConfirmModal
      {...modal}
      destructive
      blocked={!closable}
      title={t(blocked ? 'auth:closure.blockedTitle' : 'auth:closure.title')}
      message={message()}
      showUndoWarning={closable}
      confirmLabel={t('auth:closure.confirm')}
      onConfirm={close}
    />
  );
}
