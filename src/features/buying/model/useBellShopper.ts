import { useEffect, useRef } from 'react';

import { useTranslation } from '@/core/format/translation';
import { useFocusCheck } from '@/core/router';
import { useMayBuy, useSession } from '@/core/session/SessionProvider';
import { useToast } from '@/ui/model/ToastHost';

/** Who presses a bell, and how they hear that it failed: by a toast, unless a text beside the bell says so in front. */
export function useBellShopper({ silent }: { silent?: boolean } = {}) {
  const { t } = useTranslation();
  const { notify } = useToast();
  const inFront = useFocusCheck();
  const drawn = useRef(false); // a sheet that closes takes its bell along, and leaves the page in front
  useEffect(() => {
    drawn.current = true;
    return () => void (drawn.current = false);
  }, []);
  return {
    signedIn: useSession().status === 'signedIn',
    mayBuy: useMayBuy(),
    onFailure: () => {
      if (silent || !drawn.current || !inFront()) notify({ text: t('product:notifyFailed'), tone: 'danger' });
    },
  };
}
