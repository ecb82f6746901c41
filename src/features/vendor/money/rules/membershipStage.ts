import type { MembershipStatus } from '@/api/types/membershipStatus';

/** "offer" is a store that pays the margin and may join; "leaving" one that stays until its paid period ends. */
export type MembershipStage = 'offer' | 'active' | 'leaving' | 'grace' | 'suspended';

export function membershipStage(status: MembershipStatus, cancelsAt: string | null): MembershipStage {
  if (status === 'active') return cancelsAt ? 'leaving' : 'active';
  return status === 'grace' || status === 'suspended' ? status : 'offer';
}
