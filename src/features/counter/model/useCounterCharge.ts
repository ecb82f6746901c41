import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import {
  getFindCounterVariantsQueryKey,
  getListCounterPointsQueryKey,
  readCounterSale,
  readCounterShelf,
  ringUpCounterSale,
  useReadCounterSale,
} from '@/api/counter/counter';
import type { CounterPoint } from '@/api/types/counterPoint';
import { useTranslation } from '@/core/format/translation';
import { same } from '@/core/same';
import { apiRefusedField, apiRefusedType, apiStatus } from '@/core/server/failure';
import { useFailure } from '@/core/server/useFailure';
import { useStoreSelector, useStore } from '@/core/storage/createStore';
import { type Till, unseenTill } from '@/features/counter/model/openTill';
import { sendOnce } from '@/features/counter/model/sendOnce';
import { useCounterPoint } from '@/features/counter/model/useCounterPoint';
import { counterFailureKey, shelfHasChanged } from '@/features/counter/rules/refusals';
import { counterQueries } from '@/features/counter/rules/sales';
import { sumsOf, ticketBody } from '@/features/counter/rules/ticket';
import { counterHold, goneFromTicket } from '@/features/counter/rules/tillTexts';
import { BILLING_FIELD, type BillingDraft } from '@/features/invoicing/rules/billing';

/** The till: its ticket, charging that, and the sale that came of it. */
export function useCounterCharge(till: Till, points: CounterPoint[], currency: string, cap: string | null | undefined) {
  const { t } = useTranslation();
  const cache = useQueryClient();
  const { ticket, doubted } = till;
  const { chosen, pick, only } = useCounterPoint(points, doubted.get()?.body.emission_point_id);
  const [tried, setTried] = useState(false);
  const [refusedBilling, setRefusedBilling] = useState<BillingDraft>();
  const charged = useStore(till.charged);
  const read = useReadCounterSale(charged?.id ?? '', { query: { enabled: charged !== null } });
  const hold = useStoreSelector(ticket, (now) =>
    tried ? counterHold(t, { ...now, ...sumsOf(now, cap) }, currency, chosen) : null,
  );
  const failure = useFailure(t('counter:failed.retry'), {
    reasonOf: (reason) => {
      const key = counterFailureKey(reason);
      return (key === 'counter:failed.gone' && goneFromTicket(t, ticket.get())) || t(key);
    },
  });
  /** The sales before this one, whose invoices the tax authority may not have answered yet. */
  const [earlier, setEarlier] = useState<string[]>([]);

  const readShelf = async () => {
    void cache.invalidateQueries({ queryKey: getFindCounterVariantsQueryKey() });
    const variant_id = ticket.get().lines.map(({ variant }) => variant.variant_id);
    const fresh = await readCounterShelf({ variant_id }).catch(() => null);
    if (fresh) ticket.refresh(variant_id, fresh);
  };

  const learnFrom = async (refusal: unknown) => {
    if (apiRefusedType(refusal, 'id_taken')) ticket.renew();
    if (shelfHasChanged(refusal)) await readShelf();
    if (apiStatus(refusal) === 404) await cache.invalidateQueries({ queryKey: getListCounterPointsQueryKey() });
    throw refusal;
  };

  const ringUp = async () => {
    const { id, billing } = ticket.get();
    const { change } = sumsOf(ticket.get(), cap);
    const body = ticketBody(ticket.get(), chosen);
    const send = () => ringUpCounterSale(body);
    unseenTill.set(till);
    const sold = await sendOnce(doubted, { id, body, change }, send, () => saleIfAny(id)).catch((refusal: unknown) => {
      if (apiRefusedField(refusal, BILLING_FIELD)) setRefusedBilling(billing);
      return learnFrom(refusal);
    });
    till.charged.set({ ...sold, unlikeTicket: sold.body !== body });
    void cache.invalidateQueries({ predicate: counterQueries });
  };

  /** Whoever comes back to a charge without an answer learns what became of it. */
  const resume = useEffectEvent(async () => {
    const left = doubted.get();
    if (!left || charged) return;
    const sale = await saleIfAny(left.id);
    if (!sale) return readShelf();
    doubted.set(null);
    const now = ticket.get();
    const unlikeTicket = left.id === now.id && !same(left.body, ticketBody(now, left.body.emission_point_id));
    till.charged.set({ ...left, sale, unlikeTicket });
  });
  const attempt = useEffectEvent(failure.attempt);
  useEffect(() => void attempt(resume), []);

  useEffect(() => {
    if (charged) unseenTill.set(null);
  }, [charged]);

  return {
    ticket,
    chosen,
    pick,
    only,
    tried,
    refusedBilling,
    sold: charged && { ...charged, sale: read.data ?? charged.sale },
    failure: failure.text ?? hold,
    charge: async () => {
      setTried(true);
      if (chosen && sumsOf(ticket.get(), cap).ready) await failure.attempt(ringUp);
    },
    next: () => {
      // Its answer may have come late, over the ticket of the next customer.
      if (charged?.id === ticket.get().id) ticket.clear();
      if (charged) setEarlier([...earlier, charged.id]);
      setTried(false);
      till.charged.set(null);
      failure.clear();
    },
    earlier,
    settle: (saleId: string) => setEarlier((all) => all.filter((id) => id !== saleId)),
  };
}

const saleIfAny = (id: string) =>
  readCounterSale(id).catch((failure: unknown) => {
    if (apiStatus(failure) === 404) return null;
    throw failure;
  });
