import { useId } from 'react';
import { ClipPath, Defs, Path, Rect, Svg } from 'react-native-svg';

import { starPaintedWidth } from '@/core/format/stars';
import { useAppColors } from '@/design/theme/useAppColors';
import { spacing } from '@/design/tokens/scales';

/** The size of a star's SVG path. */
const BOX = 24;

type Props = { value: number; count?: number; size: number };

/** Stars in a single SVG, filled up to the value. Android keeps a bitmap in memory for every SVG. */
export function Stars({ value, count = 5, size }: Props) {
  const { border, warning } = useAppColors();
  const id = useId();
  const step = BOX * (1 + spacing.xs / size);
  const whole = Math.floor(value);
  const painted = whole * step + starPaintedWidth(BOX, value - whole);
  const stars = (from: number, to: number) =>
    Array.from({ length: to - from }, (_, index) => starAt((from + index) * step)).join('');
  const line = { strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

  return (
    <Svg
      width={size * count + spacing.xs * (count - 1)}
      height={size}
      viewBox={`0 0 ${step * (count - 1) + BOX} ${BOX}`}
    >
      {whole < value && (
        <Defs>
          <ClipPath id={id}>
            <Rect width={painted} height={BOX} />
          </ClipPath>
        </Defs>
      )}
      {whole < count && <Path d={stars(whole, count)} fill="none" stroke={border} {...line} />}
      {value > 0 && (
        <Path
          d={stars(0, Math.ceil(value))}
          fill={warning}
          stroke={warning}
          clipPath={whole < value ? `url(#${id})` : undefined}
          {...line}
        />
      )}
    </Svg>
  );
}

const starAt = (x: number) =>
  `M${x + 11.525} 2.295a.53.53 0 0 1 .95 0l2.31 4.679a2.12 2.12 0 0 0 1.595 1.16l5.166.756a.53.53 0 0 1 .294.904l-3.736 3.638a2.12 2.12 0 0 0-.611 1.878l.882 5.14a.53.53 0 0 1-.771.56l-4.618-2.428a2.12 2.12 0 0 0-1.973 0L${x + 6.396} 21.01a.53.53 0 0 1-.77-.56l.881-5.139a2.12 2.12 0 0 0-.611-1.879L${x + 2.16} 9.795a.53.53 0 0 1 .294-.906l5.165-.755a2.12 2.12 0 0 0 1.597-1.16z`;
