import Timer from 'lucide-react-native/icons/timer';

import { useTranslation } from '@/core/format/translation';
import { useDenseCards } from '@/design/rows/useDenseCards';
import { useCountdown } from '@/features/productTags/model/useCountdown';
import { OfferPill } from '@/features/productTags/parts/OfferPill';
import { dealClockLabel } from '@/features/productTags/rules/offerClocks';

type Props = {
  endsAt: string | null | undefined;
  /** How long before the end it appears, in milliseconds. By default a day. */
  window?: number;
  compact?: boolean;
};

/** Counts down an offer's last hours. It is a component of its own, so that only this renders every second. */
export function OfferClockPill({ endsAt, window, compact = true }: Props) {
  const { t } = useTranslation();
  const { left } = useCountdown(endsAt, window);
  const dense = useDenseCards();
  return left && <OfferPill compact={compact} icon={Timer} label={dealClockLabel(t, left, dense)} />;
}
