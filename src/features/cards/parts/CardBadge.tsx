import Hourglass from 'lucide-react-native/icons/hourglass';

import { useReadConfig } from '@/api/config/config';
import { useTranslation } from '@/core/translation';
import { useClockAt } from '@/features/merch/model/useClockAt';
import { useCountsDown } from '@/features/merch/model/useCountsDown';
import { ArrivalBadge } from '@/features/merch/parts/ArrivalBadge';
import { FewLeftBadge } from '@/features/merch/parts/FewLeftBadge';
import { Hop } from '@/features/merch/parts/Hop';
import { OfferClockPill } from '@/features/merch/parts/OfferClockPill';
import { cardBadges, type CardFacts, cardInstants } from '@/features/merch/rules/cardBadges';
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
