import type { Translate } from '@/core/format/translation';

/** Clockwise from the top. */
const HUES = [
  'yellow',
  'orange',
  'red',
  'pink',
  'magenta',
  'purple',
  'violetBlue',
  'blue',
  'cyan',
  'turquoise',
  'green',
  'yellowGreen',
] as const;
const WHEEL_HUES = HUES.length;
const SLICE = 360 / WHEEL_HUES;

/** From the middle outwards; the pure ring has no word of its own. */
const SHADES = ['palest', 'pale', 'pastel', 'bright', null, 'dark', 'darkest'] as const;
const WHEEL_LIGHTNESS = [0.9, 0.8, 0.7, 0.6, 0.5, 0.4, 0.3];

const NEUTRALS = ['black', 'charcoal', 'darkGray', 'gray', 'lightGray', 'white'] as const;
const NEUTRAL_LIGHTNESS = [0, 0.2, 0.4, 0.6, 0.8, 1];

/** The radius of the empty middle, in rings. */
const HOLE = 1.5;

type WheelTone = { swatch: string; hue: number; ring: number };

/** "#RRGGBB" of a hue in degrees, and a saturation and lightness up to 1. */
function swatchOf(hue: number, saturation: number, lightness: number) {
  const reach = saturation * Math.min(lightness, 1 - lightness);
  const channel = (start: number) => {
    const k = (start + hue / 30) % 12;
    const value = lightness - reach * Math.max(-1, Math.min(k - 3, 9 - k, 1));
    return Math.round(value * 255)
      .toString(16)
      .padStart(2, '0');
  };
  return `#${channel(0)}${channel(8)}${channel(4)}`.toUpperCase();
}

const wheelTones = (): WheelTone[] =>
  HUES.flatMap((_, hue) =>
    WHEEL_LIGHTNESS.map((lightness, ring) => ({
      swatch: swatchOf((420 - SLICE * hue) % 360, 1, lightness),
      hue,
      ring,
    })),
  );

export const neutralTones = () => NEUTRAL_LIGHTNESS.map((lightness) => swatchOf(0, 0, lightness));

/** Where each tone lies in a square of this side, turned along its ring. */
export function wheelLayout(side: number) {
  const middle = side / 2;
  const height = middle / (WHEEL_LIGHTNESS.length + HOLE);
  const tones = wheelTones().map((tone) => {
    const angle = (tone.hue / WHEEL_HUES) * 2 * Math.PI - Math.PI / 2;
    const radius = height * (tone.ring + HOLE + 0.5);
    const width = 2 * radius * Math.sin(Math.PI / WHEEL_HUES);
    const left = middle + radius * Math.cos(angle) - width / 2;
    const top = middle + radius * Math.sin(angle) - height / 2;
    return { tone, width, height, left, top, rotate: `${SLICE * tone.hue}deg` };
  });
  return { neutralSide: 1.5 * height, tones };
}

export function wheelToneName({ hue, ring }: WheelTone, t: Translate) {
  const name = t(`vendor:products.wheel.${HUES[hue]!}`);
  const shade = SHADES[ring];
  return shade ? t('vendor:products.wheel.shaded', { hue: name, shade: t(`vendor:products.wheel.${shade}`) }) : name;
}

export const neutralNames = (t: Translate) => NEUTRALS.map((grey) => t(`vendor:products.wheel.${grey}`));
