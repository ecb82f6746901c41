import Svg, { Circle, G, Path, Text } from 'react-native-svg';

import type { WheelSegment } from '@/api/types/wheelSegment';
import { formatNumber } from '@/core/format/numbers';
import { useAppColors } from '@/design/theme/useAppColors';
import { dot, figure, glyph, spacing, stroke } from '@/design/tokens/scales';
import { nativeFace, typeScale } from '@/design/tokens/type';
import { sliceAngle, wheelPins } from '@/features/rewards/rules/spin';

/** Drawn around the origin, in the size of the largest wheel. */
const RADIUS = 152;
const PINS = wheelPins(spacing.xl, figure.md, dot.md);
const PIN_RADIUS = RADIUS - (2 * RADIUS * PINS.share - PINS.less) - dot.md / 2;
const STUD_RADIUS = RADIUS - spacing.xs - dot.md / 2;
const FONT = typeScale.display;
const LABEL_RADIUS = RADIUS - spacing.xl - FONT.lineHeight / 2;
/** The width of a digit and half its height, as a share of the font size. */
const FIGURE = { width: 0.62, middle: 0.35 };
const STAR = 'M0-9 2.6-3.3 9-2.6 4.3 1.7 5.5 8 0 4.9-5.5 8-4.3 1.7-9-2.6-2.6-3.3Z';

/** The wheel's slices, clockwise in the order of the list, with the first at the top. */
export function WheelFace({ slices }: { slices: WheelSegment[] }) {
  const { danger, surface, onSolid, promo, warning } = useAppColors();
  const slice = sliceAngle(slices.length);
  const biggest = Math.max(0, ...slices.map(({ coins }) => coins));

  return (
    <Svg width="100%" height="100%" viewBox={`${-RADIUS} ${-RADIUS} ${2 * RADIUS} ${2 * RADIUS}`}>
      {slices.map(({ position, coins }, index) => (
        <G key={position} transform={`rotate(${index * slice})`}>
          <Path d={sector(slice)} fill={index % 2 ? surface : danger} />
          <Label coins={coins} top={coins === biggest} ink={index % 2 ? danger : onSolid} slice={slice} />
        </G>
      ))}
      {slices.map(({ position }, index) => (
        <G key={position} transform={`rotate(${(index + 0.5) * slice})`}>
          <Circle cy={-PIN_RADIUS} r={dot.md / 2} fill={promo} stroke={warning} strokeWidth={stroke.hair} />
          <Circle cy={-STUD_RADIUS} r={dot.md / 2} fill={promo} />
        </G>
      ))}
    </Svg>
  );
}

/** Two arcs that meet at the top, since a single SVG arc can't be a full circle. */
function sector(degrees: number) {
  const half = (degrees * Math.PI) / 360;
  const [x, y] = [Math.sin(half), -Math.cos(half)].map((share) => (RADIUS * share).toFixed(2));
  const arc = `A${RADIUS} ${RADIUS} 0 0 1`;
  return `M0 0L-${x} ${y}${arc} 0 ${-RADIUS}${arc} ${x} ${y}Z`;
}

/** The text shrinks if it is wider than its slice. */
function Label({ coins, top, ink, slice }: { coins: number; top: boolean; ink: string; slice: number }) {
  const { danger, promo } = useAppColors();
  const amount = formatNumber(coins);
  const width = amount.length * FIGURE.width * FONT.size + spacing.xs + glyph.md;
  const room = 2 * (LABEL_RADIUS - spacing.lg) * Math.tan((Math.min(slice, 75) * Math.PI) / 360);
  const icon = (width - glyph.md) / 2;

  return (
    <G transform={`translate(0 ${-LABEL_RADIUS}) scale(${Math.min(1, room / width)})`}>
      <Text
        x={icon - glyph.md / 2 - spacing.xs}
        y={FIGURE.middle * FONT.size}
        textAnchor="end"
        fontFamily={nativeFace(FONT.weight)}
        fontSize={FONT.size}
        fill={ink}
      >
        {amount}
      </Text>
      <G transform={`translate(${icon} 0)`} fill="none" stroke={ink} strokeWidth={1.5}>
        {top ? (
          <Path d={STAR} fill={promo} stroke={danger} strokeLinejoin="round" />
        ) : (
          <>
            <Circle r={glyph.md / 2 - 1} />
            <Circle r={glyph.md / 4 - 1} />
          </>
        )}
      </G>
    </G>
  );
}
