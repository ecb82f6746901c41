import WifiOff from 'lucide-react-native/icons/wifi-off';

import { useTranslation } from '@/core/format/translation';
import { RetryState } from '@/ui/lists/RetryState';

/** Stands in place of a page that nothing can be said about without a network. */
export function OfflineState({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return <RetryState icon={WifiOff} title={t('state.offline')} onRetry={onRetry} />;
}
