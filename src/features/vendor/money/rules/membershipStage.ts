import type { MembershipStatus } from '@/api/types/membershipStatus';

/** "offer": not a member, and may join. "leaving": cancelled, and a member until the paid period ends. */
export type MembershipStage = 'offer' | 'active' | 'leaving' | 'grace' | 'suspended';

export function membershipStage(status: MembershipStatus, cancelsAt: string | null): MembershipStage {
  if (status === 'active') return cancelsAt ? 'leaving' : 'active';
  return status === 'grace' || status === 'suspended' ? status : 'offer';
}
