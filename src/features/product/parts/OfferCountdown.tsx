import Timer from 'lucide-react-native/icons/timer';

import { formatNumber } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { Hop } from '@/design/motion/Hop';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { DEAL } from '@/design/tokens/paints';
import { glyph } from '@/design/tokens/scales';
import { ON_SOLID } from '@/design/tokens/tones';
import { VStack } from '@/design/VStack';
import { useCountdown } from '@/features/productTags/model/useCountdown';
import { OFFER_CLOCK_WINDOW, withDays } from '@/features/productTags/rules/offerClocks';

/** Counts down the last week of an offer. */
export function OfferCountdown({ endsAt }: { endsAt: string }) {
  const { t } = useTranslation();
  const { onSolid } = useAppColors();
  const { left } = useCountdown(endsAt, OFFER_CLOCK_WINDOW);
  if (!left) return null;

  const { days, hours, minutes, seconds } = withDays(left);
  return (
    <VStack role="timer" className={`gap-sm rounded-md p-md ${DEAL.fill}`}>
      <HStack className="items-center gap-sm">
        <Hop>
          <Timer size={glyph.md} color={onSolid} />
        </Hop>
        <Text size="label" className={ON_SOLID}>
          {t('product:endsIn')}
        </Text>
      </HStack>
      <HStack className="gap-sm">
        {days > 0 && <Tile value={formatNumber(days)} unit={t('product:clockDays', { count: days })} />}
        <Tile value={hours} unit={t('product:clockHours')} />
        <Tile value={minutes} unit={t('product:clockMinutes')} />
        <Tile value={seconds} unit={t('product:clockSeconds')} />
      </HStack>
    </VStack>
  );
}

function Tile({ value, unit }: { value: string; unit: string }) {
  return (
    <VStack className="flex-1 items-center rounded-sm bg-app-surface py-xs">
      <Text size="title" className={`tabular-nums ${DEAL.ink}`}>
        {value}
      </Text>
      <Text size="tab" className="text-app-text-muted">
        {unit}
      </Text>
    </VStack>
  );
}
