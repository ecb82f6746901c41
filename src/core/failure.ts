/** What the server may refuse, by the code it names it with. */
export const REFUSAL_TYPES = {
  overCap: 'final_consumer_cap',
  billingUnnamed: 'billing_unnamed',
  onlyDamaged: 'only_damaged',
  paymentTotal: 'payment_total',
  goneFromTheShelf: 'gone_from_the_shelf',
  notEnoughStock: 'not_enough_stock',
  idTaken: 'id_taken',
  notInTheSale: 'not_in_the_sale',
  moreThanSold: 'more_than_sold',
  invoicingOff: 'invoicing_off',
  cannotIssue: 'cannot_issue',
  beingSent: 'being_sent',
  onlineTaken: 'online_taken',
  mailFailed: 'mail_failed',
  noInvitePromotion: 'no_invite_promotion',
  ownInvite: 'own_invite',
  inviteTaken: 'invite_taken',
  inviteNotNew: 'invite_not_new',
} as const;

/** Why an electronic document can't be issued. */
const ISSUE_CAUSES = [
  'no_issuer',
  'no_online_point',
  'no_standard_rate',
  'payment_short',
  'totals_disagree',
  'credit_too_large',
  'no_ruc',
] as const;

type RefusalDetail = { loc?: unknown; type?: unknown } | null;

/** Null when no answer came. */
export function apiStatus(failure: unknown): number | null {
  const status = (failure as { status?: unknown } | null | undefined)?.status;
  return typeof status === 'number' ? status : null;
}

/** Whether the backend may have done the work, although the request failed. */
export const leftInDoubt = (failure: unknown) => (apiStatus(failure) ?? 500) >= 500;

/** For a deletion: what isn't there any more, perhaps since a first answer was lost, is as good as deleted. */
export function unlessGone(failure: unknown) {
  if (apiStatus(failure) !== 404) throw failure;
}

/**
 * For what can be done only once: sent again after a lost answer, it is refused as no longer open if the first try has
 * arrived.
 */
export const orRefused = (again: Promise<unknown>) =>
  again.then(
    () => true,
    (failure: unknown) => apiStatus(failure) === 409,
  );

export function apiDetail(failure: unknown): string | null {
  const detail = detailOf(failure);
  return typeof detail === 'string' ? detail : null;
}

/** Whether the backend itself has refused: a proxy that answers in its place gives no reasons. */
export const apiReasoned = (failure: unknown) => detailOf(failure) !== undefined;

export const apiRefusedField = (failure: unknown, field: string) =>
  refusalsOf(failure).some((one) => Array.isArray(one?.loc) && one.loc.includes(field));

export const apiRefusedType = (failure: unknown, code: string) => refusalsOf(failure).some((one) => one?.type === code);

/** The table's entry for the first of its codes that is among the refusals. */
export function typedRefusal<T>(failure: unknown, table: Record<string, T>): T | null {
  const code = Object.keys(table).find((one) => apiRefusedType(failure, one));
  return code === undefined ? null : (table[code] ?? null);
}

type IssueCause = (typeof ISSUE_CAUSES)[number];

export const issueCauseKeys = () =>
  Object.fromEntries(ISSUE_CAUSES.map((cause) => [cause, `invoicing:refused.cause.${cause}`])) as {
    [Cause in IssueCause]: `invoicing:refused.cause.${Cause}`;
  };

const detailOf = (failure: unknown) =>
  (failure as { body?: { detail?: unknown } | null } | null | undefined)?.body?.detail;

function refusalsOf(failure: unknown): RefusalDetail[] {
  const detail = detailOf(failure);
  return Array.isArray(detail) ? detail : [];
}
