import {
  apiRefusedField,
  apiRefusedType,
  apiStatus,
  issueCauseKeys,
  REFUSAL_TYPES,
  typedRefusal,
} from '@/core/failure';
import { BILLING_FIELD } from '@/features/invoicing/rules/billing';
import type { TextKey } from '@/texts/es';

/** Stock or prices are no longer as the ticket has them. */
export const shelfHasChanged = (failure: unknown) =>
  [REFUSAL_TYPES.paymentTotal, REFUSAL_TYPES.goneFromTheShelf, REFUSAL_TYPES.notEnoughStock].some((type) =>
    apiRefusedType(failure, type),
  );

export function counterFailureKey(failure: unknown): TextKey {
  const typed = typedRefusal<TextKey>(failure, {
    ...issueCauseKeys(),
    [REFUSAL_TYPES.overCap]: 'counter:failed.overCap',
    [REFUSAL_TYPES.paymentTotal]: 'counter:failed.unbalanced',
    [REFUSAL_TYPES.goneFromTheShelf]: 'counter:failed.gone',
    [REFUSAL_TYPES.notEnoughStock]: 'counter:failed.short',
    [REFUSAL_TYPES.idTaken]: 'counter:failed.idTaken',
    [REFUSAL_TYPES.invoicingOff]: 'counter:off',
    [REFUSAL_TYPES.cannotIssue]: 'counter:failed.cannotIssue',
  });
  if (typed) return typed;
  if (apiRefusedField(failure, BILLING_FIELD)) return 'invoicing:refused.buyerInvalid';
  if (apiRefusedField(failure, 'email')) return 'validation.invalidEmail';
  return apiStatus(failure) === 404 ? 'counter:failed.point' : 'counter:failed.retry';
}

export const returnFailureKey = (failure: unknown) =>
  typedRefusal<TextKey>(failure, {
    ...issueCauseKeys(),
    [REFUSAL_TYPES.moreThanSold]: 'counter:return.failed.moreThanSold',
    [REFUSAL_TYPES.notInTheSale]: 'counter:return.failed.notInTheSale',
    [REFUSAL_TYPES.cannotIssue]: 'counter:return.failed.cannotIssue',
    [REFUSAL_TYPES.invoicingOff]: 'counter:return.failed.off',
    [REFUSAL_TYPES.idTaken]: 'counter:return.failed.idTaken',
    [REFUSAL_TYPES.onlyDamaged]: 'counter:return.onlyDamaged',
  }) ?? 'counter:return.failed.retry';
