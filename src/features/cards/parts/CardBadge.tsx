import Hourglass from 'lucide-react-native/icons/hourglass';

import { useReadConfig } from '@/api/config/config';
import { useTranslation } from '@/core/translation';
import { useClockAt } from '@/design/live/useClockAt';
import { Hop } from '@/design/motion/Hop';
import { cardBadges, type CardFacts, cardInstants } from '@/features/cards/rules/cardBadges';
import { useCountsDown } from '@/features/labels/model/useCountsDown';
import { ArrivalBadge } from '@/features/labels/parts/ArrivalBadge';
import { FewLeftBadge } from '@/features/labels/parts/FewLeftBadge';
import { OfferClockPill } from '@/features/labels/parts/OfferClockPill';
import { StatusBadge } from '@/ui/blocks/StatusBadge';

/** The one most pressing thing about a product: its offer ends, it runs out, or it comes today. */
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
