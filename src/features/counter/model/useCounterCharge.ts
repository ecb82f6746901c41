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
import { type Till, unfinishedTill } from '@/features/counter/model/openTill';
import { sendSale } from '@/features/counter/model/sendSale';
import { useCounterPoint } from '@/features/counter/model/useCounterPoint';
import { counterFailureKey, shelfHasChanged } from '@/features/counter/rules/refusals';
import { counterQueries } from '@/features/counter/rules/sales';
import { sumsOf, ticketBody } from '@/features/counter/rules/ticket';
import { counterHold, goneFromTicket } from '@/features/counter/rules/tillTexts';
import { BILLING_FIELD, type BillingDraft } from '@/features/invoicing/rules/billing';

/** Charges the till's ticket, and holds the sale that came of it until the next one begins. */
export function useCounterCharge(till: Till, points: CounterPoint[], currency: string, cap: string | null | undefined) {
  const { t } = useTranslation();
  const cache = useQueryClient();
  const { ticket, unanswered } = till;
  const { chosen, pick, only } = useCounterPoint(points, unanswered.get()?.body.emission_point_id);
  const [submitted, setSubmitted] = useState(false);
  const [refusedBilling, setRefusedBilling] = useState<BillingDraft>();
  const completed = useStore(till.completed);
  const read = useReadCounterSale(completed?.id ?? '', { query: { enabled: completed !== null } });
  const problem = useStoreSelector(ticket, (current) =>
    submitted ? counterHold(t, { ...current, ...sumsOf(current, cap) }, currency, chosen) : null,
  );
  const failure = useFailure(t('counter:failed.retry'), {
    reasonOf: (reason) => {
      const key = counterFailureKey(reason);
      return (key === 'counter:failed.gone' && goneFromTicket(t, ticket.get())) || t(key);
    },
  });
  /** Former sales whose invoices still wait for the tax authority: they are printed from here. */
  const [awaitingInvoice, setAwaitingInvoice] = useState<string[]>([]);

  const updateVariants = async () => {
    void cache.invalidateQueries({ queryKey: getFindCounterVariantsQueryKey() });
    const variant_id = ticket.get().lines.map(({ variant }) => variant.variant_id);
    const found = await readCounterShelf({ variant_id }).catch(() => null);
    if (found) ticket.updateVariants(variant_id, found);
  };

  /** Brings up to date what the server refused, so that the next press can succeed. */
  const handleRefusal = async (refusal: unknown, billing: BillingDraft) => {
    if (apiRefusedField(refusal, BILLING_FIELD)) setRefusedBilling(billing);
    if (apiRefusedType(refusal, 'id_taken')) ticket.renewId();
    if (shelfHasChanged(refusal)) await updateVariants();
    if (apiStatus(refusal) === 404) await cache.invalidateQueries({ queryKey: getListCounterPointsQueryKey() });
    throw refusal;
  };

  const ringUp = async () => {
    const { id, billing } = ticket.get();
    const { change } = sumsOf(ticket.get(), cap);
    const body = ticketBody(ticket.get(), chosen);
    unfinishedTill.set(till);
    const charge = await sendSale(
      unanswered,
      { id, body, change },
      () => ringUpCounterSale(body),
      () => findSale(id),
    ).catch((refusal: unknown) => handleRefusal(refusal, billing));
    till.completed.set({ ...charge, differsFromTicket: charge.body !== body });
    void cache.invalidateQueries({ predicate: counterQueries });
  };

  /** When the cashier comes back to a charge without an answer, looks whether it was recorded. */
  const resume = useEffectEvent(async () => {
    const charge = unanswered.get();
    if (!charge || completed) return;
    const sale = await findSale(charge.id);
    if (!sale) return updateVariants();
    unanswered.set(null);
    const current = ticket.get();
    const body = ticketBody(current, charge.body.emission_point_id);
    till.completed.set({ ...charge, sale, differsFromTicket: charge.id === current.id && !same(charge.body, body) });
  });
  const attempt = useEffectEvent(failure.attempt);
  useEffect(() => void attempt(resume), []);

  useEffect(() => {
    if (completed) unfinishedTill.set(null);
  }, [completed]);

  return {
    ticket,
    chosen,
    pick,
    only,
    submitted,
    refusedBilling,
    completed: completed && { ...completed, sale: read.data ?? completed.sale },
    failure: failure.text ?? problem,
    charge: async () => {
      setSubmitted(true);
      if (chosen && sumsOf(ticket.get(), cap).ready) await failure.attempt(ringUp);
    },
    next: () => {
      // An answer may come late, when the ticket is already the next customer's.
      if (completed?.id === ticket.get().id) ticket.clear();
      if (completed) setAwaitingInvoice([...awaitingInvoice, completed.id]);
      setSubmitted(false);
      till.completed.set(null);
      failure.clear();
    },
    awaitingInvoice,
    onInvoiceAnswered: (saleId: string) => setAwaitingInvoice((all) => all.filter((id) => id !== saleId)),
  };
}

const findSale = (id: string) =>
  readCounterSale(id).catch((failure: unknown) => {
    if (apiStatus(failure) === 404) return null;
    throw failure;
  });
