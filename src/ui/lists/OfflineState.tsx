import WifiOff from 'lucide-react-native/icons/wifi-off';

import { useTranslation } from '@/core/format/translation';
import { RetryState } from '@/ui/lists/RetryState';

/** Shown instead of a page that can't be loaded without a connection. */
export function OfflineState({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return <RetryState icon={WifiOff} title={t('state.offline')} onRetry={onRetry} />;
}
