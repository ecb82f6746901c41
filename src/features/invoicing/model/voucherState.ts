import type { Voucher } from '@/api/types/voucher';
import type { Translate } from '@/core/format/translation';
import { ownMessages, voucherProblem } from '@/features/invoicing/rules/voucherProgress';
import { type ToneBadge, voucherBadge } from '@/ui/model/badges';

type VoucherStateView = { badge: ToneBadge; hint: string | null; problem: string | null };

/** A voucher's badge, its problem and what to do about it. The staff's page lists the tax authority's messages apart. */
export function voucherState(
  t: Translate,
  { status, voided, messages }: Pick<Voucher, 'status' | 'voided' | 'messages'>,
  audience: 'panel' | 'counter' = 'panel',
): VoucherStateView {
  const badge = voucherBadge(t, { status, voided });
  if (voided) return { badge, hint: t('invoicing:hint.voided'), problem: null };
  if (status === 'authorized') return { badge, hint: null, problem: null };
  return {
    badge,
    hint: t(status === 'rejected' ? `invoicing:hint.rejected.${audience}` : `invoicing:hint.${status}`),
    problem: voucherProblem(t, audience === 'panel' ? ownMessages(messages) : messages),
  };
}
