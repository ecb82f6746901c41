import StarIcon from 'lucide-react-native/icons/star';
import { View } from 'react-native';

import { formatRating } from '@/core/money';
import { starFill, starPaintedWidth } from '@/core/stars';
import { useTranslation } from '@/core/translation';
import { Press } from '@/design/buttons/Press';
import { HStack } from '@/design/HStack';
import { HopTo, useHopClock } from '@/design/motion/Hop';
import { starWavePlan } from '@/design/motion/plans/pulses';
import { lagged } from '@/design/motion/useLoop';
import { useAppColors } from '@/design/theme/useAppColors';
import { motion } from '@/design/tokens/motion';
import { FOCUS_RING } from '@/design/tokens/paints';
import { glyph } from '@/design/tokens/scales';

const STARS = [1, 2, 3, 4, 5];

type Props = {
  value: number;
  /** Makes it a choice of one to five. */
  onChange?: (count: number) => void;
  /** Of one star, in layout units. */
  size?: number;
  /** The stars hop one after the other. */
  wave?: boolean | 'quiet';
};

/** Five stars, filled as far as the value goes. */
export function StarRating({ value, onChange, size = glyph.sm, wave = false }: Props) {
  const { t } = useTranslation();
  if (onChange) return <Choice value={value} size={size} onChange={onChange} />;
  return (
    <HStack
      accessible
      role="img"
      aria-label={t('rating', { count: value, value: formatRating(value) })}
      className="items-center gap-xs"
    >
      {wave ? (
        <Wave value={value} size={size} quiet={wave === 'quiet'} />
      ) : (
        STARS.map((star) => <Star key={star} fill={starFill(value, star)} size={size} />)
      )}
    </HStack>
  );
}

type Stars = { value: number; size: number };

function Wave({ value, size, quiet }: Stars & { quiet: boolean }) {
  const { hop, cycle } = starWavePlan(motion.duration, STARS.length, quiet);
  const clock = useHopClock(cycle);
  return STARS.map((star) => (
    <HopTo key={star} clock={lagged(clock, ((star - 1) * hop) / cycle)} every={cycle} soft={quiet}>
      <Star fill={starFill(value, star)} size={size} />
    </HopTo>
  ));
}

function Choice({ value, size, onChange }: Stars & { onChange: (count: number) => void }) {
  const { t } = useTranslation();
  return (
    <HStack role="radiogroup" className="items-center">
      {STARS.map((count) => (
        <Press
          key={count}
          harmless
          role="radio"
          aria-label={t('stars', { count })}
          aria-checked={count === value}
          onPress={() => onChange(count)}
          className={`rounded-sm p-xs ${FOCUS_RING}`}
        >
          <Star fill={starFill(value, count)} size={size} />
        </Press>
      ))}
    </HStack>
  );
}

function Star({ fill, size }: { fill: number; size: number }) {
  const { border, warning } = useAppColors();
  const full = <StarIcon size={size} color={warning} fill={warning} />;
  const empty = <StarIcon size={size} color={border} />;
  if (fill === 1) return full;
  if (fill === 0) return empty;
  return (
    <View>
      {empty}
      <View className="absolute inset-y-0 left-0 overflow-hidden" style={{ width: starPaintedWidth(size, fill) }}>
        <View style={{ width: size }}>{full}</View>
      </View>
    </View>
  );
}
