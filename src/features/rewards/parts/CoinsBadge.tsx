/*
 * Shows a shopper's coin balance as a pressable pill and leaves it to the parent, through onPress,
 * what a press does. The balance comes from the same reading that describes the wheel.
 */
import Coins from 'lucide-react-native/icons/coins';

import { useReadWheel } from '@/api/coins/coins';
import { formatNumber } from '@/core/format/numbers';
import { useTranslation } from '@/core/format/translation';
import { useShopper } from '@/core/session/SessionProvider';
import { Press } from '@/design/buttons/Press';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { FOCUS_RING } from '@/design/tokens/paints';
import { control, glyph, reach } from '@/design/tokens/scales';

/** The customer's coins in the home's header. */
export function CoinsBadge({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { promoInk } = useAppColors();
  const shopper = useShopper();
  const { data: facts } = useReadWheel({ query: { enabled: shopper } });
  // Both tests are needed: a disabled query can still hand out cached data, so facts alone
  // wouldn't hide the badge from a guest. While loading there is no placeholder. A balance of 0
  // does show.
  if (!shopper || !facts) return null;

  return (
    <Press
      role="button"
      aria-label={t('wheel:balance', { count: facts.balance })}
      hitSlop={reach(control.compact)}
      onPress={onPress}
      className={`h-control-compact flex-none flex-row items-center gap-xs rounded-full bg-app-promo px-md ${FOCUS_RING}`}
    >
      <Coins size={glyph.md} color={promoInk} />
      <Text size="label" className="text-app-promo-ink tabular-nums">
        {formatNumber(facts.balance)}
      </Text>
    </Press>
  );
}
