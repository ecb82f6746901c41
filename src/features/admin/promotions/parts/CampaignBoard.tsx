import Gift from 'lucide-react-native/icons/gift';
import Mail from 'lucide-react-native/icons/mail';
import Phone from 'lucide-react-native/icons/phone';
import Target from 'lucide-react-native/icons/target';
import Trophy from 'lucide-react-native/icons/trophy';
import UsersRound from 'lucide-react-native/icons/users-round';

import { deliverAdminReferralPrize, readAdminReferrals } from '@/api/storefront-referrals/storefront-referrals';
import type { CampaignTerms } from '@/api/types/campaignTerms';
import type { ReferralBoard } from '@/api/types/referralBoard';
import type { ReferralLeader } from '@/api/types/referralLeader';
import type { ReferralWinner } from '@/api/types/referralWinner';
import { formatDateTime } from '@/core/format/dates';
import { formatNumber } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { ShiftArea } from '@/design/buttons/aim';
import { Caption } from '@/design/Caption';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { RowThumb } from '@/design/rows/RowThumb';
import { Text } from '@/design/Text';
import { useWashes } from '@/design/theme/useWashes';
import { VStack } from '@/design/VStack';
import { useHandover } from '@/features/admin/promotions/model/useHandover';
import { MutedLine } from '@/features/admin/promotions/parts/MutedLine';
import { PrizeHandover } from '@/features/admin/promotions/parts/PrizeHandover';
import { Winners } from '@/features/admin/promotions/parts/Winners';
import { prizesWon } from '@/features/admin/promotions/rules/promos';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { Divider } from '@/ui/blocks/Divider';
import { ProgressBar } from '@/ui/blocks/ProgressBar';
import { Section } from '@/ui/blocks/Section';
import { StatGrid } from '@/ui/blocks/StatGrid';
import { StatTile } from '@/ui/blocks/StatTile';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { EmptyState } from '@/ui/lists/EmptyState';
import { promoBadge } from '@/ui/model/badges';

type Props = { id: string; campaign: CampaignTerms; board: ReferralBoard };

/** One campaign's figures, its winners and the customers who are closest to winning. */
export function CampaignBoard({ id, campaign, board }: Props) {
  const { t } = useTranslation();
  const { deliver, failure } = useHandover(
    (userId) => deliverAdminReferralPrize(id, userId),
    async (userId) => (await readAdminReferrals({ campaign_id: id })).winners.find(({ user_id }) => user_id === userId),
  );
  const { winners, leaders } = board;
  return (
    <VStack className="gap-xl">
      <Figures campaign={campaign} board={board} />
      <Winners hint={t('admin:promos.winners.hint')} failure={failure} none={!winners.length}>
        <ShiftArea rows={winners.map(({ user_id }) => user_id)}>
          {winners.map((winner) => (
            <WinnerCard key={winner.user_id} winner={winner} onDeliver={() => deliver(winner.user_id)} />
          ))}
        </ShiftArea>
      </Winners>
      <Section title={t('admin:promos.leaders.title')}>
        {leaders.length ? (
          <RowGroup>
            {leaders.map((leader, at) => (
              <LeaderRow key={leader.email} leader={leader} goal={campaign.goal} place={at + 1} />
            ))}
          </RowGroup>
        ) : (
          <EmptyState size="inline" icon={UsersRound} title={t('admin:promos.leaders.empty')} />
        )}
        <Caption>{t('admin:promos.hint')}</Caption>
      </Section>
    </VStack>
  );
}

function Figures({ campaign, board }: Omit<Props, 'id'>) {
  const { t } = useTranslation();
  const wash = useWashes();
  const { goal, prize, prizes, left } = campaign;
  return (
    <VStack className="gap-md">
      <Card className="flex-row items-center gap-md">
        <ToneIcon icon={Gift} tone="promo" size="lg" />
        <VStack className="min-w-0 flex-1">
          <Caption>{t('admin:promos.invite', { count: goal })}</Caption>
          <CardTitle>{prize}</CardTitle>
        </VStack>
        <StatusBadge {...promoBadge(t, board.running ? 'running' : 'ended')} />
      </Card>
      <StatGrid>
        <StatTile
          icon={Trophy}
          pair={wash(0)}
          label={t('admin:promos.stats.won')}
          value={t('admin:promos.stats.wonOf', {
            won: formatNumber(prizesWon(campaign)),
            prizes: formatNumber(prizes),
          })}
          caption={t('admin:promos.stats.left', { count: left })}
        />
        <StatTile
          icon={UsersRound}
          pair={wash(1)}
          label={t('admin:promos.stats.invited')}
          value={formatNumber(board.invited)}
          caption={t('admin:promos.stats.invitedHint')}
        />
        <StatTile
          icon={Target}
          pair={wash(2)}
          label={t('admin:promos.stats.goal')}
          value={formatNumber(goal)}
          caption={t('admin:promos.stats.goalHint')}
        />
      </StatGrid>
    </VStack>
  );
}

function WinnerCard({ winner, onDeliver }: { winner: ReferralWinner; onDeliver: () => unknown }) {
  const { t } = useTranslation();
  return (
    <Card className="gap-md">
      <HStack className="items-center gap-md">
        <ToneIcon icon={Trophy} tone="promo" size="lg" />
        <VStack className="min-w-0 flex-1">
          <Caption>{t('place', { position: formatNumber(winner.rank) })}</Caption>
          <CardTitle>{winner.name}</CardTitle>
        </VStack>
      </HStack>
      <VStack className="gap-xs">
        <MutedLine icon={Mail} lines={1}>
          {winner.email}
        </MutedLine>
        {!!winner.phone && <MutedLine icon={Phone}>{winner.phone}</MutedLine>}
      </VStack>
      <Divider />
      <HStack className="flex-wrap items-center justify-between gap-md">
        <VStack>
          <Text size="label">{t('admin:promos.winners.invited', { count: winner.invited })}</Text>
          <Caption>{t('admin:promos.winners.wonAt', { date: formatDateTime(winner.won_at) })}</Caption>
        </VStack>
        <PrizeHandover prize={winner} onDeliver={onDeliver} />
      </HStack>
    </Card>
  );
}

function LeaderRow({
  leader,
  goal,
  place,
  last,
}: {
  leader: ReferralLeader;
  goal: number;
  place: number;
  last?: boolean;
}) {
  const { t } = useTranslation();
  const progress = t('admin:promos.leaders.progress', { invited: leader.invited, goal });
  return (
    <ListRow
      last={last}
      leading={
        <RowThumb>
          <Text size="itemStrong" className="text-app-text-muted tabular-nums">
            {formatNumber(place)}
          </Text>
        </RowThumb>
      }
      title={leader.name}
      subtitle={
        <VStack className="mt-xs gap-xs">
          <ProgressBar value={leader.invited} max={goal} label={progress} />
          <HStack className="flex-wrap justify-between gap-x-sm">
            <Caption shrink line>
              {leader.email}
            </Caption>
            <Caption>{t('admin:promos.leaders.missing', { count: leader.missing })}</Caption>
          </HStack>
        </VStack>
      }
      amount={progress}
    />
  );
}
