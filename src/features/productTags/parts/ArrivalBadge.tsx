import Clock from 'lucide-react-native/icons/clock';
import Zap from 'lucide-react-native/icons/zap';

import { useTranslation } from '@/core/format/translation';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { arrivalBadge } from '@/ui/model/badges';

/** When a purchase would come, which depends on whether its store is open. */
export function ArrivalBadge({ openNow }: { openNow: boolean }) {
  const { t } = useTranslation();
  return <StatusBadge wrap {...arrivalBadge(t, openNow)} variant="soft" icon={openNow ? Zap : Clock} />;
}
