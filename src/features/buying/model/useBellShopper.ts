import { useTranslation } from '@/core/format/translation';
import { useMayBuy, useSession } from '@/core/session/SessionProvider';
import { useToast } from '@/ui/model/ToastHost';

/** What a stock bell needs to know of its user, and the toast for when it fails. */
export function useBellShopper() {
  const { t } = useTranslation();
  const { notify } = useToast();
  return {
    signedIn: useSession().status === 'signedIn',
    mayBuy: useMayBuy(),
    onFailure: () => notify({ text: t('product:notifyFailed'), tone: 'danger' }),
  };
}
