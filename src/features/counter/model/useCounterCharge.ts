import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import {
  getFindCounterVariantsQueryKey,
  readCounterSale,
  readCounterShelf,
  ringUpCounterSale,
  useReadCounterSale,
} from '@/api/counter/counter';
import type { CounterPoint } from '@/api/types/counterPoint';
import type { CounterSale } from '@/api/types/counterSale';
import { apiRefusedType, apiStatus } from '@/core/failure';
import { useTranslation } from '@/core/translation';
import { useFailure } from '@/core/useFailure';
import { useCounterPoint } from '@/features/counter/model/useCounterPoint';
import { useCounterTicket } from '@/features/counter/model/useCounterTicket';
import { useSentOnce } from '@/features/counter/model/useSentOnce';
import { counterFailureKey, shelfHasChanged } from '@/features/counter/rules/refusals';
import { movedByACounterSale } from '@/features/counter/rules/sales';
import { counterHold } from '@/features/counter/rules/tillTexts';

/** The fields stay alive while it is on its way, so the change to hand back goes with it. */
type Charged = { id: string; body: object; change: string };

/** The till: its ticket, charging that, and the sale that came of it. */
export function useCounterCharge(points: CounterPoint[], currency: string, cap: string | null | undefined) {
  const { t } = useTranslation();
  const cache = useQueryClient();
  const ticket = useCounterTicket(cap);
  const { chosen, pick, only } = useCounterPoint(points);
  const sendOnce = useSentOnce<Charged>();
  const [tried, setTried] = useState(false);
  const [answer, setAnswer] = useState<(Charged & { sale: CounterSale }) | null>(null);
  const read = useReadCounterSale(answer?.id ?? '', { query: { enabled: answer !== null } });
  const failure = useFailure(t('counter:failed.retry'), { reasonOf: (reason) => t(counterFailureKey(reason)) });

  const learnFrom = async (refusal: unknown) => {
    if (apiRefusedType(refusal, 'id_taken')) ticket.renew();
    if (shelfHasChanged(refusal)) {
      void cache.invalidateQueries({ queryKey: getFindCounterVariantsQueryKey() });
      const variant_id = ticket.lines.map(({ variant }) => variant.variant_id);
      ticket.refresh(await readCounterShelf({ variant_id }).catch(() => []));
    }
    throw refusal;
  };

  const ringUp = async () => {
    const { id, change } = ticket;
    const body = ticket.body(chosen);
    const send = () => ringUpCounterSale(body).catch(learnFrom);
    setAnswer(await sendOnce({ id, body, change }, send, () => saleIfAny(id)));
    void cache.invalidateQueries({ predicate: movedByACounterSale });
  };

  return {
    ticket,
    chosen,
    pick,
    only,
    tried,
    sold: answer && { sale: read.data ?? answer.sale, change: answer.change },
    failure: failure.text ?? (tried ? counterHold(t, ticket, currency, chosen) : null),
    charge: async () => {
      setTried(true);
      if (chosen && ticket.ready) await failure.attempt(ringUp);
    },
    next: () => {
      ticket.clear();
      setTried(false);
      setAnswer(null);
      failure.clear();
    },
  };
}

const saleIfAny = (id: string) =>
  readCounterSale(id).catch((failure: unknown) => {
    if (apiStatus(failure) === 404) return null;
    throw failure;
  });
