/*
 * Shows a shopper's coins, the way to the next free shipping and the entry to the daily wheel. One
 * call of useWheelOfTheDay holds the state for the whole panel: the balance, the button and the
 * wheel's dialog all read the same object. The button only calls offer; the spin itself belongs to
 * the dialog side.
 */
import Coins from 'lucide-react-native/icons/coins';
import RotateCw from 'lucide-react-native/icons/rotate-cw';

import { formatNumber } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { useSession, useShopper } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { ToneIcon } from '@/design/feedback/ToneIcon';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { VStack } from '@/design/VStack';
import { type DailyWheelState, useWheelOfTheDay } from '@/features/rewards/model/useWheelOfTheDay';
import { WheelOnceShown } from '@/features/rewards/parts/WheelOnceShown';
import { goalLine, shippingInHand } from '@/features/rewards/rules/coins';
import { ProgressBar } from '@/ui/blocks/ProgressBar';
import { Shimmer } from '@/ui/effects/Shimmer';
import { RetryAlert } from '@/ui/lists/RetryAlert';

const INK = 'text-app-promo-ink';

/** The customer's coins, what is missing for a free shipping, and the button for the daily wheel. */
export function CoinsPanel() {
  const { user } = useSession();
  // The user's id as key remounts the panel when the account changes, so no wheel state of one
  // customer is carried over to the next. Anyone who isn't a shopper gets nothing, and the wheel's
  // hook doesn't run.
  return useShopper() && <OwnCoins key={user?.id} />;
}

function OwnCoins() {
  const { t } = useTranslation();
  const wheel = useWheelOfTheDay();
  const { balance, goal } = wheel;
  // Once the shipping is in hand, the goal line gets larger, the bar goes away and the line in
  // place of the button changes. Without a goal, that is at 0, both line and bar are left out.
  const inHand = shippingInHand(balance, goal);

  // A failed reading is handled before the loading state, and both before the balance is drawn, so
  // no number appears that hasn't been read.
  if (wheel.readFailed) return <RetryAlert text={t('wheel:loadFailed')} onRetry={wheel.retry} />;
  if (wheel.loading) return <Shimmer className="h-[196px] rounded-xl" />;
  return (
    <VStack className="gap-md rounded-xl bg-app-promo p-lg">
      <HStack className="items-center gap-md">
        <ToneIcon icon={Coins} tone="promoInk" size="lg" />
        <VStack className="min-w-0 flex-1">
          <Text size="label" className={INK}>
            {t('wheel:mine')}
          </Text>
          <HStack className="items-baseline gap-xs">
            <Text size="display" className={`tabular-nums ${INK}`}>
              {formatNumber(balance)}
            </Text>
            <Text size="item" className={INK}>
              {t('wheel:held')}
            </Text>
          </HStack>
        </VStack>
      </HStack>
      {goal > 0 && (
        <VStack className="gap-xs">
          <Text size={inHand ? 'itemStrong' : 'captionStrong'} className={INK}>
            {goalLine(t, balance, goal)}
          </Text>
          {!inHand && <ProgressBar value={balance} max={goal} size="md" label={t('wheel:mine')} />}
        </VStack>
      )}
      <Text size="caption" className={INK}>
        {t('wheel:mineHint')}
      </Text>
      <NextSpin wheel={wheel} inHand={inHand} />
      <WheelOnceShown wheel={wheel} />
    </VStack>
  );
}

/**
 * Offers the button or says why there is none. A failed spin keeps the button and adds a line
 * above it, so the customer can try again.
 */
function NextSpin({ wheel: { available, phase, offer }, inHand }: { wheel: DailyWheelState; inHand: boolean }) {
  const { t } = useTranslation();
  const line = (text: string) => (
    <Text size="captionStrong" className={INK}>
      {text}
    </Text>
  );

  // The phases spinning and won count as used even if available is still true, so the button can't
  // offer a second spin in the meantime. The phase asking isn't among them and leaves the button
  // in place.
  if (!available || phase === 'spinning' || phase === 'won')
    return line(t(inHand ? 'wheel:resting' : 'wheel:spunToday'));
  return (
    <>
      {phase === 'failed' && line(t('wheel:failed'))}
      <ActionButton
        size="sm"
        tone="secondary"
        icon={RotateCw}
        label={t('wheel:spinNow')}
        onPress={offer}
        className="self-start"
      />
    </>
  );
}
