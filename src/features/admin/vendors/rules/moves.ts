import type { VendorDecision } from '@/api/types/vendorDecision';
import type { VendorStatus } from '@/api/types/vendorStatus';

export type Move = 'reject' | 'approve' | 'suspend' | 'reactivate';

export type Grounds = { commission: string; note: string };

/** In the order of their buttons. A pending application is approved; a suspended store is reactivated. */
export function movesOf(steps: VendorStatus[]) {
  const moves: Move[] = steps.includes('rejected') ? ['reject', 'approve'] : [];
  if (steps.includes('suspended')) moves.push('suspend');
  if (steps.includes('approved') && !steps.includes('rejected')) moves.push('reactivate');
  return moves;
}

/** Takes only the fields that belong to the move: a hidden field may still hold text. */
export function decisionOf(move: Move, grounds: Grounds): VendorDecision {
  const commission = grounds.commission.trim();
  const note = grounds.note.trim();
  const reason = note ? { note } : {};
  const decisions: Record<Move, VendorDecision> = {
    approve: { status: 'approved', ...reason, ...(commission && { commission_pct: commission }) },
    reject: { status: 'rejected', ...reason },
    suspend: { status: 'suspended', ...reason },
    reactivate: { status: 'approved' },
  };
  return decisions[move];
}
