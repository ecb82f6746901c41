import Clock from 'lucide-react-native/icons/clock';
import Zap from 'lucide-react-native/icons/zap';

import { useTranslation } from '@/core/format/translation';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { arrivalBadge } from '@/ui/model/badges';

/** When a purchase would arrive: at once, or when the store opens. */
export function ArrivalBadge({ openNow }: { openNow: boolean }) {
  const { t } = useTranslation();
  return <StatusBadge wrap {...arrivalBadge(t, openNow)} variant="soft" icon={openNow ? Zap : Clock} />;
}
