/*
 * Turns a failed request of the counter into the key of a text for the user. Sales and returns
 * have separate tables, because the same refusal code needs different words in each. Both start
 * from the shared `issueCauseKeys` and end in a general retry text, so a key always comes back.
 */
import { apiRefusedField, apiRefusedType, apiStatus, issueCauseKeys, typedRefusal } from '@/core/server/failure';
import { BILLING_FIELD } from '@/features/invoicing/rules/billing';
import type { TextKey } from '@/texts/es';

/** Stock or prices on the ticket are out of date. */
export const shelfHasChanged = (failure: unknown) =>
  (['payment_total', 'gone_from_the_shelf', 'not_enough_stock'] as const).some((code) => apiRefusedType(failure, code));

export function counterFailureKey(failure: unknown): TextKey {
  // The entries after the spread win over shared ones with the same code.
  const typed = typedRefusal<TextKey>(failure, {
    ...issueCauseKeys(),
    final_consumer_cap: 'counter:failed.overCap',
    payment_total: 'counter:failed.unbalanced',
    gone_from_the_shelf: 'counter:failed.gone',
    not_enough_stock: 'counter:failed.short',
    id_taken: 'counter:failed.idTaken',
    invoicing_off: 'counter:off',
    cannot_issue: 'counter:failed.cannotIssue',
  });
  // The most specific answer goes first: a typed refusal, then a refused field, and only then the
  // bare status.
  if (typed) return typed;
  if (apiRefusedField(failure, BILLING_FIELD)) return 'invoicing:refused.buyerInvalid';
  if (apiRefusedField(failure, 'email')) return 'validation.invalidEmail';
  return apiStatus(failure) === 404 ? 'counter:failed.point' : 'counter:failed.retry';
}

export const returnFailureKey = (failure: unknown) =>
  typedRefusal<TextKey>(failure, {
    ...issueCauseKeys(),
    more_than_sold: 'counter:return.failed.moreThanSold',
    not_in_the_sale: 'counter:return.failed.notInTheSale',
    cannot_issue: 'counter:return.failed.cannotIssue',
    invoicing_off: 'counter:return.failed.off',
    id_taken: 'counter:return.failed.idTaken',
    only_damaged: 'counter:return.onlyDamaged',
  }) ?? 'counter:return.failed.retry';
