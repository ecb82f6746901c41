import { IssueCause } from '@/api/types/issueCause';
import type { RefusalType } from '@/api/types/refusalType';
import { same } from '@/core/same';

/** The reasons that the backend may give for refusing a request. */
export type RefusalCode = RefusalType | IssueCause;

type RefusalDetail = { loc?: unknown; type?: unknown } | null;

/** The answer's HTTP status, or null for a failure without one, such as a lost connection. */
export function apiStatus(failure: unknown): number | null {
  const status = (failure as { status?: unknown } | null | undefined)?.status;
  return typeof status === 'number' ? status : null;
}

/** No answer, or a server error: the backend may have carried out the request all the same. */
export const mayHaveSucceeded = (failure: unknown) => (apiStatus(failure) ?? 500) >= 500;

/**
 * Some writes first read their record again, and aren't sent if it has changed since the user saw it. They fail with
 * this status, so that a screen names its text like that of any refusal.
 */
export const OUTDATED = 412;

export const outdatedError = () =>
  Object.assign(new Error('The record has changed since it was shown'), { status: OUTDATED });

/** Reads a record again and throws `outdatedError` if its `facts` differ from those on screen. */
export async function assertUnchanged<Shown>(
  shown: Shown,
  read: () => Promise<NoInfer<Shown> | undefined>,
  factsOf: (record: NoInfer<Shown>) => unknown,
) {
  const now = await read();
  if (!now || !same(factsOf(now), factsOf(shown))) throw outdatedError();
}

/** For a deletion, as `.catch(ignoreNotFound)`: a record that is gone already counts as deleted. */
export function ignoreNotFound(failure: unknown) {
  if (apiStatus(failure) !== 404) throw failure;
}

export function apiDetail(failure: unknown): string | null {
  const detail = detailOf(failure);
  return typeof detail === 'string' ? detail : null;
}

/** Whether the answer gives a reason, as the backend's do. A proxy that answers in its place gives none. */
export const hasReason = (failure: unknown) =>
  detailOf(failure) !== undefined || (apiStatus(failure) === 400 && typeof bodyOf(failure)?.error === 'string');

/**
 * Like `mayHaveSucceeded`, but a server error with a reason counts as a refusal. For requests whose result can't be looked
 * up afterwards, such as sending a mail.
 */
export const outcomeUnknown = (failure: unknown) => mayHaveSucceeded(failure) && !hasReason(failure);

export const apiRefusedField = (failure: unknown, field: string) =>
  refusalsOf(failure).some((one) => Array.isArray(one?.loc) && one.loc.includes(field));

export const apiRefusedType = (failure: unknown, code: RefusalCode) =>
  refusalsOf(failure).some((one) => one?.type === code);

/** The entry of the first code in the table that the refusal contains. */
export function typedRefusal<T>(failure: unknown, table: Partial<Record<RefusalCode, T>>): T | null {
  const code = (Object.keys(table) as RefusalCode[]).find((one) => apiRefusedType(failure, one));
  return (code && table[code]) ?? null;
}

/** The text keys that say why an electronic document can't be issued, by cause. */
export const issueCauseKeys = () =>
  Object.fromEntries(Object.values(IssueCause).map((cause) => [cause, `invoicing:refused.cause.${cause}`])) as {
    [Cause in IssueCause]: `invoicing:refused.cause.${Cause}`;
  };

/** `error` is OAuth's field for the reason of a refused token. */
const bodyOf = (failure: unknown) =>
  (failure as { body?: { detail?: unknown; error?: unknown } | null } | null | undefined)?.body;

const detailOf = (failure: unknown) => bodyOf(failure)?.detail;

function refusalsOf(failure: unknown): RefusalDetail[] {
  const detail = detailOf(failure);
  return Array.isArray(detail) ? detail : [];
}
