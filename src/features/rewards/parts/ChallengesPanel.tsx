/*
 * Lists the running challenges as one card each and lays the signed-in customer's own progress
 * over them. The challenges are read for everybody, the progress only for a shopper, and the two
 * lists are joined by challenge_id. Each card then chooses between a won box and its progress, and
 * the progress in turn chooses between drawn stamps, a bar and a plain explanation. The cards
 * don't wait for the progress, so a shopper may briefly see what a guest sees.
 */
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import Flame from 'lucide-react-native/icons/flame';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';

import { useListChallenges, useListMyChallenges } from '@/api/challenges/challenges';
import type { MyChallenge } from '@/api/types/myChallenge';
import type { RunningChallenge } from '@/api/types/runningChallenge';
import { formatDate } from '@/core/format/dates';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { useShopper } from '@/core/session/SessionProvider';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { CHALLENGE_ICONS } from '@/features/rewards/parts/challengeIcons';
import { StampCard } from '@/features/rewards/parts/StampCard';
import { WonBox } from '@/features/rewards/parts/WonBox';
import { STAMPS_DRAWN } from '@/features/rewards/rules/stamps';
import { Card } from '@/ui/blocks/Card';
import { ProgressBar } from '@/ui/blocks/ProgressBar';
import { Section } from '@/ui/blocks/Section';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { RetryAlert } from '@/ui/lists/RetryAlert';

/** All running challenges with the customer's progress. */
export function ChallengesPanel() {
  const { t } = useTranslation();
  const shopper = useShopper();
  const running = useListChallenges();
  // A guest sends no request for progress. While this query is loading or has failed, own.data is
  // undefined and the cards simply appear without progress; only the list of challenges has an
  // error view.
  const own = useListMyChallenges({ query: { enabled: shopper } });

  // True only if the first load failed. When a later refetch fails, the list already loaded stays
  // on the screen instead of giving way to the alert.
  if (running.isLoadingError) {
    return (
      <Section title={t('challenges:title')}>
        <RetryAlert text={t('challenges:failed')} onRetry={() => running.refetch()} />
      </Section>
    );
  }
  // Covers both a list that is still loading and an empty one: the whole section, title included,
  // stays away.
  if (!running.data?.length) return null;
  return (
    <Section title={t('challenges:title')} caption={t(shopper ? 'challenges:caption' : 'challenges:guest')}>
      {running.data.map((challenge) => (
        <ChallengeCard
          key={challenge.challenge_id}
          challenge={challenge}
          mine={shopper ? own.data?.find(({ challenge_id }) => challenge_id === challenge.challenge_id) : undefined}
        />
      ))}
    </Section>
  );
}

/**
 * mine is undefined for a guest, for a challenge without an entry among the customer's own, and
 * until those have loaded.
 */
type CardProps = { challenge: RunningChallenge; mine: MyChallenge | undefined };

/**
 * A win replaces the progress only if the challenge can't be repeated; a repeatable one goes on
 * counting towards the next win. The badge for what is left tests against null, so a 0 is still
 * shown.
 */
function ChallengeCard({ challenge, mine }: CardProps) {
  const { t } = useTranslation();
  const { kind, title, prize, repeatable, left, ends_at } = challenge;
  const amount = formatMoney(challenge.min_order, challenge.currency);
  return (
    <Card className="gap-md">
      <HStack className="items-center gap-md">
        <ToneIcon icon={CHALLENGE_ICONS[kind]} tone="promo" size="lg" />
        <VStack className="min-w-0 flex-1">
          <Text size="heading" numberOfLines={1}>
            {title}
          </Text>
          <Text size="label" numberOfLines={2} className="text-app-text-muted">
            {t('challenges:prize', { prize })}
          </Text>
        </VStack>
      </HStack>
      {mine?.wins && !repeatable ? (
        <WonBox text={t('challenges:won', { prize })} />
      ) : (
        <Progress challenge={challenge} mine={mine} />
      )}
      <HStack className="flex-wrap gap-sm">
        <StatusBadge variant="soft" icon={ShoppingBag} label={t('challenges:minimum', { amount })} />
        {left !== null && <StatusBadge tone="deal" icon={Flame} label={t('challenges:left', { count: left })} />}
        {ends_at && (
          <StatusBadge
            variant="soft"
            icon={CalendarClock}
            label={t('challenges:until', { date: formatDate(ends_at) })}
          />
        )}
      </HStack>
    </Card>
  );
}

/**
 * A stamp challenge is drawn as a card only up to STAMPS_DRAWN; a larger goal falls back to the
 * bar like the other kinds. The stamp card gets null rather than 0 without progress, so it can
 * tell "unknown" from "none yet". The bar needs an entry, and without one only the text on how to
 * take part remains.
 */
function Progress({ challenge: { challenge_id, kind, title, goal }, mine }: CardProps) {
  const { t } = useTranslation();
  return (
    <VStack className="gap-sm">
      {kind === 'stamps' && goal <= STAMPS_DRAWN ? (
        <StampCard challengeId={challenge_id} reached={mine?.reached ?? null} goal={goal} />
      ) : (
        mine && <ProgressBar value={mine.reached} max={goal} tone="promo" size="md" label={title} />
      )}
      <Text size="caption">
        {mine
          ? t(`challenges:counted.${kind}`, { count: mine.reached, goal })
          : t(`challenges:how.${kind}`, { count: goal })}
      </Text>
      {mine && mine.wins > 0 && (
        <Text size="captionStrong" className="text-app-success">
          {t('challenges:wonBefore', { count: mine.wins })}
        </Text>
      )}
    </VStack>
  );
}
