import Hourglass from 'lucide-react-native/icons/hourglass';

import { useReadConfig } from '@/api/config/config';
import { useTranslation } from '@/core/format/translation';
import { useClockAt } from '@/design/live/useClockAt';
import { Hop } from '@/design/motion/Hop';
import { cardBadges, type CardFacts, cardInstants } from '@/features/cards/rules/cardBadges';
import { useCountsDown } from '@/features/productTags/model/useCountsDown';
import { ArrivalBadge } from '@/features/productTags/parts/ArrivalBadge';
import { FewLeftBadge } from '@/features/productTags/parts/FewLeftBadge';
import { OfferClockPill } from '@/features/productTags/parts/OfferClockPill';
import { StatusBadge } from '@/ui/blocks/StatusBadge';

/** The first that applies: the offer ends today, few units are left, or the product arrives today. */
export function CardBadge(product: Omit<CardFacts, 'windows' | 'timeZone'>) {
  const { data: config } = useReadConfig();
  const facts = { ...product, windows: config?.windows ?? [], timeZone: config?.timezone };
  const { lastDay, fewLeft, arrivesToday } = cardBadges(facts, useClockAt(cardInstants(facts)));

  if (lastDay) return <LastDay endsAt={product.offerEndsAt} />;
  if (fewLeft) return <FewLeftBadge count={product.stockLeft ?? 0} />;
  return arrivesToday && <ArrivalBadge openNow />;
}

function LastDay({ endsAt }: { endsAt: string | null }) {
  const { t } = useTranslation();
  if (!useCountsDown(endsAt)) return <StatusBadge tone="deal" icon={Hourglass} label={t('product:lastDay')} />;
  return (
    <Hop>
      <OfferClockPill endsAt={endsAt} />
    </Hop>
  );
}
