/*
 * Draws the logos for the sign-in buttons from path data and colours in the design tokens. Each
 * component scales its own square canvas to `size` through `box`.
 */
import { Circle, Path, Svg } from 'react-native-svg';

import { useAppColors } from '@/design/theme/useAppColors';
import { APPLE_MARK, FACEBOOK_MARK, GOOGLE_MARK } from '@/design/tokens/signInMarks';

type Props = { size?: number };

/**
 * Props for a square SVG: `canvas` is the side in path units, `size` the side on screen.
 */
const box = (canvas: number, size: number) => ({ width: size, height: size, viewBox: `0 0 ${canvas} ${canvas}` });

export function GoogleMark({ size = 18 }: Props) {
  const { canvas, paths } = GOOGLE_MARK;
  return (
    <Svg {...box(canvas, size)}>
      <Path d={paths.blue} fill={GOOGLE_MARK.blue} />
      <Path d={paths.green} fill={GOOGLE_MARK.green} />
      <Path d={paths.yellow} fill={GOOGLE_MARK.yellow} />
      <Path d={paths.red} fill={GOOGLE_MARK.red} />
    </Svg>
  );
}

/**
 * Takes the theme's text colour, unlike the other two, whose colours are fixed in the tokens.
 */
export function AppleMark({ size = 18 }: Props) {
  return (
    <Svg {...box(APPLE_MARK.canvas, size)}>
      <Path d={APPLE_MARK.d} fill={useAppColors().text} />
    </Svg>
  );
}

/**
 * The disc comes first, because later shapes are painted over earlier ones.
 */
export function FacebookMark({ size = 18 }: Props) {
  const { canvas, disc, white, blue, d } = FACEBOOK_MARK;
  return (
    <Svg {...box(canvas, size)}>
      <Circle cx={canvas / 2} cy={canvas / 2} r={disc} fill={white} />
      <Path d={d} fill={blue} />
    </Svg>
  );
}
