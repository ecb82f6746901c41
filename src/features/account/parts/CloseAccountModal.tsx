import { useTranslation } from '@/core/format/translation';
import { formatList } from '@/core/format/wording';
import { closureMessage } from '@/core/session/roles';
import { useSession } from '@/core/session/SessionProvider';
import { Loading } from '@/design/feedback/Loading';
import type { useAccountClosure } from '@/features/account/model/useAccountClosure';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';

/** Tells what still keeps an account from being closed, or what closing it takes away. */
export function CloseAccountModal({ closure }: { closure: ReturnType<typeof useAccountClosure> }) {
  const { t } = useTranslation();
  const { user } = useSession();
  const { blockers, unreadable, modal, close } = closure;
  const tied = !!blockers?.length;
  const free = !!blockers && !tied;

  const message = () => {
    if (tied)
      return t('auth:closure.blocked', {
        reasons: formatList(blockers.map((one) => t(`auth:closure.blocker.${one}`))),
      });
    return free || unreadable ? closureMessage(t, user?.role) : <Loading size="inline" />;
  };

  return (
    <ConfirmModal
      {...modal}
      destructive
      blocked={!free}
      title={t(tied ? 'auth:closure.blockedTitle' : 'auth:closure.title')}
      message={message()}
      showUndoWarning={free}
      confirmLabel={t('auth:closure.confirm')}
      onConfirm={close}
    />
  );
}
