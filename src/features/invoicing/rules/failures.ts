import type { Translate } from '@/core/format/translation';
import { issueCauseKeys, outcomeUnknown, OUTDATED, type RefusalCode, typedRefusal } from '@/core/server/failure';
import type { FailureTexts } from '@/core/server/useFailure';
import { BILLING_FIELD } from '@/features/invoicing/rules/billing';
import type { TextKey } from '@/texts/es';

type Keys = Record<string, TextKey>;

/** The texts for one action's refusals. The first that matches counts. */
type Table = {
  /** For an action whose result is unknown if no answer came. */
  unanswered?: TextKey;
  types?: Partial<Record<RefusalCode, TextKey>>;
  fields?: Keys;
  statuses?: Keys;
  fallback: TextKey;
};

const TABLES = {
  retry: { statuses: { 409: 'invoicing:refused.notRejected' }, fallback: 'invoicing:actions.retryFailed' },
  rename: {
    types: { being_sent: 'invoicing:refused.beingSent', final_consumer_cap: 'invoicing:refused.overCap' },
    fields: { [BILLING_FIELD]: 'invoicing:refused.buyerInvalid', email: 'validation.invalidEmail' },
    statuses: { 409: 'invoicing:refused.atTheSri' },
    fallback: 'invoicing:actions.renameFailed',
  },
  mail: {
    unanswered: 'invoicing:actions.mailUnsure',
    types: { mail_failed: 'invoicing:actions.mailFailed' },
    fields: { email: 'validation.invalidEmail' },
    statuses: {
      409: 'invoicing:refused.notAuthorized',
      422: 'invoicing:refused.noAddress',
      503: 'invoicing:refused.mailOff',
    },
    fallback: 'invoicing:actions.mailFailed',
  },
  reissue: {
    types: { ...issueCauseKeys(), being_sent: 'invoicing:refused.beingSent', invoicing_off: 'invoicing:refused.off' },
    statuses: { 409: 'invoicing:refused.notVoidable' },
    fallback: 'invoicing:actions.reissueFailed',
  },
  issuer: { fallback: 'invoicing:issuer.saveFailed' },
  places: {
    types: { online_taken: 'invoicing:places.onlineTaken' },
    statuses: { 409: 'invoicing:places.codeTaken' },
    fallback: 'invoicing:places.saveFailed',
  },
  series: {
    statuses: { 409: 'invoicing:places.numberIssued', [OUTDATED]: 'invoicing:places.seriesMoved' },
    fallback: 'invoicing:places.saveFailed',
  },
  issue: {
    types: {
      ...issueCauseKeys(),
      invoicing_off: 'invoicing:refused.off',
      cannot_issue: 'invoicing:refused.cannotIssue',
      final_consumer_cap: 'invoicing:refused.overCap',
    },
    fields: { [BILLING_FIELD]: 'invoicing:refused.buyerInvalid' },
    fallback: 'invoicing:actions.issueFailed',
  },
  issueFee: {
    types: {
      ...issueCauseKeys(),
      invoicing_off: 'invoicing:refused.off',
      cannot_issue: 'invoicing:refused.cannotIssueFee',
    },
    fallback: 'invoicing:actions.issueFailed',
  },
} satisfies Record<string, Table>;

export type InvoicingAction = keyof typeof TABLES;

/** What `useFailure` and `useDialog` take. */
export function invoicingFailures(t: Translate, action: InvoicingAction): FailureTexts {
  const { unanswered, types, fields, statuses, fallback }: Table = TABLES[action];
  const worded = (keys: Keys = {}) => Object.fromEntries(Object.entries(keys).map(([name, key]) => [name, t(key)]));
  return [
    t(fallback),
    {
      byStatus: worded(statuses),
      byField: worded(fields),
      reasonOf: (failure) =>
        unanswered && outcomeUnknown(failure) ? t(unanswered) : typedRefusal(failure, worded(types)),
    },
  ];
}
