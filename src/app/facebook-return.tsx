import { router } from 'expo-router';
import { useEffect } from 'react';

import { useTranslation } from '@/core/format/translation';
import { Loading } from '@/design/feedback/Loading';
import { forgetLogin } from '@/features/account/model/openLogin';
import { SIGN_IN_PATH } from '@/shell/navigation/paths';
import { useToast } from '@/ui/model/ToastHost';

/** In milliseconds. */
const CLOSED_WITHIN = 2000;

/** Facebook's login ends here, in a browser tab of its own. The shop's tab closes it, unless that was reloaded meanwhile. */
export default function FacebookReturnRoute() {
  const { t } = useTranslation();
  const { notify } = useToast();

  useEffect(() => {
    const timer = setTimeout(() => {
      forgetLogin();
      notify({ tone: 'danger', text: t('auth:failed'), notice: true });
      router.replace(SIGN_IN_PATH);
    }, CLOSED_WITHIN);
    return () => clearTimeout(timer);
  }, [notify, t]);

  return <Loading fill />;
}
