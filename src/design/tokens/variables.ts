import { hexToRgb } from '@/design/tokens/colors';
import { MARK_ASSEMBLY } from '@/design/tokens/marks';
import { bezierCss, motion, springCurve } from '@/design/tokens/motion';
import type { ColorMode, Palette } from '@/design/tokens/palette';
import * as scales from '@/design/tokens/scales';
import { nativeFace, typeScale } from '@/design/tokens/type';

export type StyleVariables = Record<`--${string}`, string | number>;

const px = (size: number) => `${size}px`;
const ms = (time: number) => `${time}ms`;
const same = (value: number) => value;

function named(group: string, scale: object, write: (value: number) => string | number): StyleVariables {
  return Object.fromEntries(Object.entries(scale).map(([key, value]) => [`--app-${group}-${key}`, write(value)]));
}

export const hyphened = (name: string) => name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);

export function scaleVars(): StyleVariables {
  const { enter, burst, halo } = motion;
  return {
    ...named('radius', scales.radius, px),
    ...named('space', scales.spacing, px),
    ...Object.assign({}, ...Object.entries(scales.SIZES).map(([group, sizes]) => named(group, sizes, px))),
    ...named('layer', scales.layer, same),
    ...named('opacity', scales.opacity, same),
    ...named('ratio', scales.ratio, same),
    ...Object.assign(
      {},
      ...Object.entries(typeScale).map(([style, { size, lineHeight, weight }]) => ({
        [`--app-text-${style}`]: px(size),
        [`--app-leading-${style}`]: px(lineHeight),
        [`--app-weight-${style}`]: weight,
      })),
    ),
    ...named('motion', motion.duration, ms),
    '--app-motion-easing': motion.easing,
    '--app-motion-easing-in-out': motion.easingInOut,
    '--app-motion-easing-linear': bezierCss(motion.curveLinear),
    '--app-motion-press': motion.press,
    '--app-motion-grow': motion.grow,
    '--app-motion-dim': motion.dim,
    '--app-motion-pop': motion.pop,
    ...named('halo', halo, same),
    '--app-enter-rise': px(enter.rise),
    '--app-enter-scale': enter.scale,
    ...named('shift', motion.shift, px),
    ...named('burst', burst, same),
    '--app-mark-cycle': ms(MARK_ASSEMBLY.cycle),
    ...Object.assign({}, ...(['snappy', 'firm', 'gentle', 'bouncy'] as const).map(springVars)),
  };
}

function springVars(name: keyof typeof motion.spring): StyleVariables {
  const { easing, duration } = springCurve(name);
  return { [`--app-spring-${name}`]: easing, [`--app-spring-${name}-duration`]: ms(duration) };
}

/** The family of every text style: the face loaded for its weight, unless one family is given for all. */
export function fontVars(family?: string): StyleVariables {
  return Object.fromEntries(
    Object.entries(typeScale).map(([style, { weight }]) => [`--app-font-${style}`, family ?? nativeFace(weight)]),
  );
}

export function elevationVars(mode: ColorMode): StyleVariables {
  const shadows = mode === 'dark' ? scales.elevationDark : scales.elevation;
  return Object.fromEntries(Object.entries(shadows).map(([key, shadow]) => [`--app-elevation-${key}`, shadow]));
}

export function colorVars(palette: Palette): StyleVariables {
  return Object.fromEntries(
    Object.entries(palette).map(([role, color]) => [`--app-${hyphened(role)}`, hexToRgb(color)]),
  );
}
