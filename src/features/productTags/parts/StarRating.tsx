import { formatRating } from '@/core/format/numbers';
import { starFill } from '@/core/format/stars';
import { useTranslation } from '@/core/format/translation';
import { ACCESSIBLE_AS_ONE } from '@/design/buttons/accessibilityState';
import { Press } from '@/design/buttons/Press';
import { HStack } from '@/design/HStack';
import { HopTo, useHopClock } from '@/design/motion/Hop';
import { starWavePlan } from '@/design/motion/plans/pulses';
import { lagged } from '@/design/motion/useLoop';
import { motion } from '@/design/tokens/motion';
import { FOCUS_RING } from '@/design/tokens/paints';
import { glyph } from '@/design/tokens/scales';
import { Stars } from '@/features/productTags/parts/Stars';

const STARS = [1, 2, 3, 4, 5];

type Props = {
  value: number;
  /** Lets the user choose one to five stars. */
  onChange?: (count: number) => void;
  /** The size of one star. */
  size?: number;
  /** The stars hop one after the other. */
  wave?: boolean | 'quiet';
};

/** Five stars, filled up to the value. */
export function StarRating({ value, onChange, size = glyph.sm, wave = false }: Props) {
  const { t } = useTranslation();
  if (onChange) return <Choice value={value} size={size} onChange={onChange} />;
  return (
    <HStack
      {...ACCESSIBLE_AS_ONE}
      aria-label={t('rating', { count: value, value: formatRating(value) })}
      className="items-center gap-xs"
    >
      {wave ? <Wave value={value} size={size} quiet={wave === 'quiet'} /> : <Stars value={value} size={size} />}
    </HStack>
  );
}

type Stars = { value: number; size: number };

/** One SVG per star: a single one for all would be painted again in every frame of the animation. */
function Wave({ value, size, quiet }: Stars & { quiet: boolean }) {
  const { hop, cycle } = starWavePlan(motion.duration, STARS.length, quiet);
  const clock = useHopClock(cycle);
  return STARS.map((star) => (
    <HopTo key={star} clock={lagged(clock, ((star - 1) * hop) / cycle)} every={cycle} soft={quiet}>
      <Stars count={1} value={starFill(value, star)} size={size} />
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
          <Stars count={1} value={starFill(value, count)} size={size} />
        </Press>
      ))}
    </HStack>
  );
}
