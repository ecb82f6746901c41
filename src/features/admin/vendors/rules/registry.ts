/*
 * Turns registry records into translated texts for display, without state or fetching. Empty
 * values are dropped or replaced on the way, so a view can draw the result as it comes.
 */
import type { RegistryBranch } from '@/api/types/registryBranch';
import type { RegistryRecord } from '@/api/types/registryRecord';
import { formatDate } from '@/core/format/dates';
import type { Translate } from '@/core/format/translation';
import { formatList, joined } from '@/core/format/wording';

export const registryBadge = (t: Translate, { active }: Pick<RegistryRecord, 'active'>) =>
  ({
    tone: active ? 'success' : 'danger',
    label: t(active ? 'vendorApproval:registry.state.active' : 'vendorApproval:registry.state.inactive'),
    dot: true,
  }) as const;

/** The tax authority's data on a taxpayer, without empty fields. */
export function registryFacts(t: Translate, record: RegistryRecord) {
  const { activity, activity_code: code } = record;
  // A "no" becomes a word, which keeps it in the list: a bare `false` would be dropped with the
  // empty values below.
  const answer = (yes: boolean) => t(yes ? 'vendorApproval:registry.yes' : 'vendorApproval:registry.no');
  const day = (date: string | null) => date && formatDate(date);
  // The order here is the order of the result. Each name is also the end of a translation key, so
  // `as const` has to keep the names literal.
  const facts = [
    ['type', record.taxpayer_type],
    ['regime', record.regime],
    ['activity', activity && code ? t('vendorApproval:registry.activityCode', { activity, code }) : activity],
    ['keepsBooks', answer(record.keeps_books)],
    ['withholding', answer(record.withholding_agent)],
    ['special', answer(record.special_taxpayer)],
    ['started', day(record.started_on)],
    ['ceased', day(record.ceased_on)],
    ['restarted', day(record.restarted_on)],
    ['updated', day(record.updated_on)],
    ['representatives', formatList(record.representatives)],
  ] as const;
  // A null or empty value yields an empty array, which `flatMap` removes together with its label.
  return facts.flatMap(([name, value]) => (value ? { label: t(`vendorApproval:registry.${name}`), value } : []));
}

/**
 * `||` lets an empty trade name fall back to the legal name, not just a null one.
 */
export const branchName = (record: Pick<RegistryRecord, 'legal_name'>, { number, trade_name }: RegistryBranch) =>
  joined(number, trade_name || record.legal_name);
