/*
 * Dims the camera's preview around an oval and outlines that oval in a colour that tells whether
 * the face is in place. The oval is given by its bounding box, in the same units as `width` and
 * `height`.
 */
import { View } from 'react-native';
import { Ellipse, Path, Svg } from 'react-native-svg';

import { useAppColors } from '@/design/theme/useAppColors';

type Props = {
  width: number;
  height: number;
  oval: { x: number; y: number; width: number; height: number };
  /** Whether the face is inside the oval. */
  ready: boolean;
};

/** Covers the camera's preview, except for an oval for the face. */
export function FaceOval({ width, height, oval, ready }: Props) {
  const { background, success, primary } = useAppColors();
  const rx = oval.width / 2;
  const ry = oval.height / 2;
  const cx = oval.x + rx;
  const cy = oval.y + ry;
  // Two half arcs, since one SVG arc can't end where it starts. An oval with x 50 and width 200
  // has rx 100 and cx 150: the path starts at 50, goes 200 right and comes 200 back. The even-odd
  // rule then makes it a hole.
  const hole = `M${cx - rx} ${cy}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0Z`;
  return (
    <View className="pointer-events-none absolute inset-0">
      <Svg width={width} height={height}>
        <Path d={`M0 0H${width}V${height}H0Z${hole}`} fill={background} fillOpacity={0.82} fillRule="evenodd" />
        <Ellipse cx={cx} cy={cy} rx={rx} ry={ry} fill="none" stroke={ready ? success : primary} strokeWidth={4} />
      </Svg>
    </View>
  );
}
