import { useReadMyReferral, useReadReferralCampaign } from '@/api/referrals/referrals';
import { useSession, useShopper } from '@/core/session/SessionProvider';

/** The running referral campaign, and the customer's standing in it. */
export function useReferral() {
  const { status } = useSession();
  const customer = useShopper();
  const running = useReadReferralCampaign();
  const standing = useReadMyReferral({ query: { enabled: customer } });
  const mine = customer ? standing.data : undefined;

  return {
    customer,
    campaign: running.data?.campaign ?? null,
    mine,
    settled: status !== 'loading' && (!customer || mine !== undefined),
    /** False for stores, couriers and staff, who can't take part. */
    invited: customer || status === 'signedOut',
    failed: running.isLoadingError || (customer && standing.isLoadingError),
    retry: () => Promise.all([running.refetch(), customer && standing.refetch()]),
  };
}
