import Trophy from 'lucide-react-native/icons/trophy';
import { useState } from 'react';

import {
  createAdminChallenge,
  deliverAdminChallengePrize,
  endAdminChallenge,
  listAdminChallenges,
  readAdminChallenge,
  useListAdminChallenges,
  useReadAdminChallenge,
} from '@/api/storefront-challenges/storefront-challenges';
import { createAdminChallengeBody } from '@/api/storefront-challenges/storefront-challenges.zod';
import type { Challenge } from '@/api/types/challenge';
import type { ChallengePrize } from '@/api/types/challengePrize';
import { rowAdded } from '@/core/arrays';
import { formatDateTime } from '@/core/format/dates';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { Caption } from '@/design/Caption';
import { Loading } from '@/design/feedback/Loading';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { useEnding } from '@/features/admin/promotions/model/useEnding';
import { useHandover } from '@/features/admin/promotions/model/useHandover';
import { ChallengeForm } from '@/features/admin/promotions/parts/ChallengeForm';
import { PrizeHandover } from '@/features/admin/promotions/parts/PrizeHandover';
import { PromoList } from '@/features/admin/promotions/parts/PromoList';
import { Winners } from '@/features/admin/promotions/parts/Winners';
import { blankChallenge, challengeBody } from '@/features/admin/promotions/rules/promoDrafts';
import { challengeWon, promoMinimum } from '@/features/admin/promotions/rules/promos';
import { storefrontQueries } from '@/features/admin/storefront/rules/storefront';
import { CHALLENGE_ICONS } from '@/features/rewards/parts/challengeIcons';
import { RetryAlert } from '@/ui/lists/RetryAlert';
import { useEditor } from '@/ui/model/useEditor';

/** The challenges, and below them the winners of the selected one (at first, the first). */
export function ChallengeSection() {
  const { t } = useTranslation();
  const [picked, pick] = useState<string>();
  const list = useListAdminChallenges();
  const ending = useEnding({
    idOf: ({ challenge_id }: Challenge) => challenge_id,
    end: (id) => endAdminChallenge(id),
    list: () => listAdminChallenges(),
    toast: t('admin:promos.challenges.ended'),
  });
  const editor = useEditor({
    schema: createAdminChallengeBody,
    draftOf: () => blankChallenge(t),
    bodyOf: challengeBody,
    create: (body) => createAdminChallenge(body),
    ifUnanswered: async ({ title }) => rowAdded(list.data, await listAdminChallenges(), 'challenge_id', { title }),
    invalidates: storefrontQueries,
    onSaved: ({ challenge_id }) => pick(challenge_id),
  });
  const shown = picked ?? list.data?.[0]?.challenge_id;

  return (
    <VStack className="gap-xl">
      <PromoList
        title={t('admin:promos.challenges.listTitle')}
        action={{ label: t('admin:promos.challenges.new'), onPress: editor.create }}
        list={list}
        failed={t('admin:promos.challenges.failed')}
        empty={{
          icon: Trophy,
          title: t('admin:promos.challenges.none'),
          description: t('admin:promos.challenges.noneHint'),
        }}
        faceOf={(row) => ({
          id: row.challenge_id,
          icon: CHALLENGE_ICONS[row.kind],
          title: row.title,
          detail: joined(
            t(`admin:promos.challenges.goal.${row.kind}`, { count: row.goal }),
            promoMinimum(t, row),
            t('admin:promos.challenges.prize', { prize: row.prize }),
          ),
          tally: challengeWon(t, row),
        })}
        openEnd={t('admin:promos.noEnd')}
        ending={ending}
        endTitle={t('admin:promos.challenges.endTitle')}
        endMessage={({ title }) => t('admin:promos.challenges.endMessage', { title })}
        selected={shown}
        onSelect={pick}
      />
      {shown && <ChallengeBoardView key={shown} challengeId={shown} />}
      <ChallengeForm editor={editor} />
    </VStack>
  );
}

function ChallengeBoardView({ challengeId }: { challengeId: string }) {
  const { t } = useTranslation();
  const board = useReadAdminChallenge(challengeId);
  const { deliver, failure } = useHandover(
    (prizeId) => deliverAdminChallengePrize(challengeId, prizeId),
    async (prizeId) =>
      (await readAdminChallenge(challengeId)).winners.find((prize) => prize.challenge_prize_id === prizeId),
  );
  const winners = board.data?.winners;
  return (
    <Winners hint={t('admin:promos.challenges.winnersHint')} failure={failure} none={winners?.length === 0}>
      {board.isError && <RetryAlert text={t('admin:promos.failed')} onRetry={board.refetch} />}
      {board.isPending && <Loading size="inline" />}
      {!!winners?.length && (
        <RowGroup>
          {winners.map((winner) => (
            <WinnerRow
              key={winner.challenge_prize_id}
              winner={winner}
              onDeliver={() => deliver(winner.challenge_prize_id)}
            />
          ))}
        </RowGroup>
      )}
    </Winners>
  );
}

function WinnerRow({ winner, onDeliver, last }: { winner: ChallengePrize; onDeliver: () => unknown; last?: boolean }) {
  const { t } = useTranslation();
  return (
    <ListRow
      last={last}
      leading={<ToneIcon icon={Trophy} tone="promo" size="lg" />}
      title={t('admin:promos.challenges.winner', { rank: winner.rank, name: winner.name })}
      subtitle={
        <>
          <Caption>{joined(winner.email, winner.phone)}</Caption>
          <Caption>{t('admin:promos.winners.wonAt', { date: formatDateTime(winner.won_at) })}</Caption>
          <HStack className="mt-sm">
            <PrizeHandover prize={winner} onDeliver={onDeliver} />
          </HStack>
        </>
      }
    />
  );
}
