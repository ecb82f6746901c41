/*
 * Draws a rounded track with a filled part, and reports the same limited value to screen readers.
 */
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { SOLID, type SolidTone } from '@/design/tokens/tones';

type Props = {
  value: number;
  max?: number;
  tone?: SolidTone;
  size?: 'sm' | 'md';
  /** For screen readers: what the bar measures. */
  label?: string;
};

export function ProgressBar({ value, max = 100, tone = 'primary', size = 'sm', label }: Props) {
  const { t } = useTranslation();
  // Keeps the value between 0 and `max`: 130 of 100 becomes 100 and -5 becomes 0, so the fill
  // can't leave the track.
  const reached = Math.max(0, Math.min(value, max));
  // A `max` of 0 gives an empty bar instead of a division by zero; 30 of 40 gives 0.75, a width of
  // 75%.
  const share = max > 0 ? reached / max : 0;
  // `promoInk` is dark in both themes.
  const track = tone === 'promoInk' ? 'bg-app-promo-ink/20' : 'bg-app-surface-variant';
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label ?? t('system:progress')}
      aria-valuemin={0}
      aria-valuemax={max}
      aria-valuenow={reached}
      className={`w-full overflow-hidden rounded-full ${track} ${size === 'sm' ? 'h-dot-sm' : 'h-dot-md'}`}
    >
      <View className={`h-full rounded-full ${SOLID[tone]}`} style={{ width: `${share * 100}%` }} />
    </View>
  );
}
