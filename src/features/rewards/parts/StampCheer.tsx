import { useListMyChallenges } from '@/api/challenges/challenges';
import { usePath } from '@/core/router';
import { useShopper } from '@/core/session/SessionProvider';
import { useStampCheer } from '@/features/rewards/model/stampBooks';
import { LazyComponent } from '@/ui/blocks/LazyComponent';
import { useDialogTurn } from '@/ui/model/useDialogTurn';

const fetchDialog = () => import('@/features/rewards/parts/CheerDialog').then(({ CheerDialog }) => CheerDialog);

/** Celebrates new stamps, on every page but the checkout. */
export function StampCheer() {
  const shopper = useShopper();
  const { data: challenges } = useListMyChallenges({ query: { enabled: shopper } });
  const { cheer, dismiss } = useStampCheer(shopper ? challenges : undefined);
  const checkingOut = usePath() === '/checkout';
  const open = useDialogTurn('stamp', cheer !== null && !checkingOut);
  return open && cheer && <LazyComponent fetch={fetchDialog} props={{ cheer, onDismiss: dismiss }} />;
}
