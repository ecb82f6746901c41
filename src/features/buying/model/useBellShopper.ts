import { useInFrontNow } from '@/core/openPage';
import { useMayBuy, useSession } from '@/core/session/SessionProvider';
import { useTranslation } from '@/core/translation';
import { useToast } from '@/ui/model/ToastHost';

/** Who presses a bell, and how they hear that it failed: by a toast, unless a text beside the bell says so in front. */
export function useBellShopper({ silent }: { silent?: boolean } = {}) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const inFront = useInFrontNow();
  return {
    signedIn: useSession().status === 'signedIn',
    mayBuy: useMayBuy(),
    onFailure: () => {
      if (silent || !inFront()) notify({ text: t('product:notifyFailed'), tone: 'danger' });
    },
  };
}
