/*
 * Draws the logo, whole or one part at a time, as an SVG whose colours follow the theme mode. Both
 * exported components pass a list of parts to `Mark`, which looks up the colours once and has
 * `MarkShape` draw each part.
 */
import { Path, Rect, Svg } from 'react-native-svg';

import { useThemeMode } from '@/design/theme/useThemeMode';
import { BRAND_MARK, markColours, type MarkPart } from '@/design/tokens/marks';

export function BrandMark({ size = 64 }: { size?: number }) {
  return <Mark parts={BRAND_MARK.parts} size={size} />;
}

/** One part of the logo, so that each can be animated by itself. */
export function BrandMarkPart({ part, size }: { part: MarkPart; size: number }) {
  return <Mark parts={[part]} size={size} />;
}

/**
 * The view box is the whole canvas even for a single part, so parts drawn separately at the same
 * size line up when stacked.
 */
function Mark({ parts, size }: { parts: MarkPart[]; size: number }) {
  const colors = markColours(useThemeMode().mode);
  return (
    <Svg width={size} height={size} viewBox={`0 0 ${BRAND_MARK.canvas} ${BRAND_MARK.canvas}`}>
      {parts.map((part) => (
        <MarkShape key={part.id} part={part} color={colors[part.tone]} />
      ))}
    </Svg>
  );
}

function MarkShape({ part, color }: { part: MarkPart; color: string }) {
  if (part.shape === 'path') return <Path d={part.d} fill={color} />;
  const { x, y, size, radius } = part;
  // A ring's stroke is centred on the rectangle's edge, so half of `part.stroke` lies outside
  // `size`.
  const paint = part.shape === 'ring' ? { fill: 'none', stroke: color, strokeWidth: part.stroke } : { fill: color };
  return <Rect x={x} y={y} width={size} height={size} rx={radius} {...paint} />;
}
