/*
 * Shows the shop's about page with a notice that it opens soon, and turns its links into paths for
 * `onOpenPath`. The page's code is loaded on mounting, with a spinner meanwhile.
 */
import WifiOff from 'lucide-react-native/icons/wifi-off';

import { useTranslation } from '@/core/format/translation';
import { Alert } from '@/design/feedback/Alert';
import { Loading } from '@/design/feedback/Loading';
import { legalHref } from '@/features/account/rules/legalDocuments';
import { VENDOR_APPLY_PATH } from '@/shell/navigation/paths';
import { RetryState } from '@/ui/lists/RetryState';
import { useLazyComponentOnMount } from '@/ui/model/useLazyComponent';

const fetchAbout = async () => (await import('@/features/account/parts/About')).About;

/** The home before the shop's launch. */
export function Prelaunch({ onOpenPath }: { onOpenPath: (path: string) => void }) {
  const { t } = useTranslation();
  const { Component: AboutShop, failed, load } = useLazyComponentOnMount(fetchAbout);

  // Failure has to be checked first: the component is missing then too, and the next line would
  // show the spinner instead of a way to retry.
  if (failed) return <RetryState icon={WifiOff} title={t('state.error')} onRetry={load} />;
  if (!AboutShop) return <Loading />;
  return (
    <AboutShop
      notice={<Alert title={t('about:soon')} text={t('about:soonBody')} />}
      onApply={() => onOpenPath(VENDOR_APPLY_PATH)}
      onLegal={(document) => onOpenPath(legalHref(document))}
    />
  );
}
