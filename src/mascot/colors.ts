/** Lightness from 0 to 1, chroma, and hue in degrees. */
export type Oklch = { l: number; c: number; h: number };

type Triple = [number, number, number];

const STEP = 0.02;
/**
 * 60 steps of 0.02 add up to 1.2, enough to cross the whole range of lightness.
 */
const MOST_STEPS = 60;

const clamped = (value: number) => Math.min(1, Math.max(0, value));
/**
 * The small margin keeps rounding errors from counting a colour on the edge, such as pure white,
 * as out of range.
 */
const inside = (channel: number) => channel >= -0.0001 && channel <= 1.0001;

function toLab({ l, c, h }: Oklch): Triple {
  const angle = (h * Math.PI) / 180;
  return [l, c * Math.cos(angle), c * Math.sin(angle)];
}

/**
 * The hue can come out negative, down to -180, which the sines and cosines of `toLab` take as
 * well.
 */
function fromLab([l, a, b]: Triple): Oklch {
  return { l, c: Math.sqrt(a * a + b * b), h: (Math.atan2(b, a) * 180) / Math.PI };
}

function oklchToLinear(color: Oklch): Triple {
  const [lightness, a, b] = toLab(color);
  const l = (lightness + 0.3963377774 * a + 0.2158037573 * b) ** 3;
  const m = (lightness - 0.1055613458 * a - 0.0638541728 * b) ** 3;
  const s = (lightness - 0.0894841775 * a - 1.291485548 * b) ** 3;
  return [
    4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s,
    -1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s,
    -0.0041960863 * l - 0.7034186147 * m + 1.707614701 * s,
  ];
}

/** The nearest colour that a screen can show, with the same hue and lightness but less chroma. */
function toGamut(color: Oklch): Triple {
  let linear = oklchToLinear(color);
  if (!linear.every(inside)) {
    // Halves the range between a chroma taken as showable and one that is too strong. Twelve
    // rounds narrow it to 1/4096 of the original chroma, and using `shown` keeps the result on the
    // showable side.
    let shown = 0;
    let tooMuch = color.c;
    for (let halving = 0; halving < 12; halving++) {
      const c = (shown + tooMuch) / 2;
      if (oklchToLinear({ ...color, c }).every(inside)) shown = c;
      else tooMuch = c;
    }
    linear = oklchToLinear({ ...color, c: shown });
  }
  // Removes what the margin of `inside` let through, so the channels end up from 0 to 1.
  return linear.map(clamped) as Triple;
}

const hexByte = (value: number) => Math.round(value).toString(16).padStart(2, '0');
/**
 * Needs the form "#rrggbb": "#f9f1f4" gives 249, 241 and 244, while a three-digit colour would
 * give NaN.
 */
const bytesOf = (hex: string) => [1, 3, 5].map((at) => parseInt(hex.slice(at, at + 2), 16)) as Triple;

export function oklchToHex(color: Oklch) {
  // The sRGB curve, with its straight part near black; `hexToLab` undoes it.
  const encoded = toGamut(color).map((v) => (v <= 0.0031308 ? 12.92 * v : 1.055 * v ** (1 / 2.4) - 0.055));
  return `#${encoded.map((v) => hexByte(v * 255)).join('')}`;
}

function hexToLab(hex: string): Triple {
  const [r, g, b] = bytesOf(hex).map((byte) => {
    const v = byte / 255;
    return v <= 0.04045 ? v / 12.92 : ((v + 0.055) / 1.055) ** 2.4;
  }) as Triple;
  const l = Math.cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
  const m = Math.cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
  const s = Math.cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
  return [
    0.2104542553 * l + 0.793617785 * m - 0.0040720468 * s,
    1.9779984951 * l - 2.428592205 * m + 0.4505937099 * s,
    0.0259040371 * l + 0.7827717662 * m - 0.808675766 * s,
  ];
}

export const hexToOklch = (hex: string) => fromLab(hexToLab(hex));

/**
 * Measures the colour after `toGamut`, so contrast is judged by what is shown and not by a chroma
 * out of reach.
 */
function luminance(color: Oklch) {
  const [r, g, b] = toGamut(color);
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

/** As WCAG 2 defines it: from 1 to 21. */
export function contrastRatio(one: Oklch, other: Oklch) {
  const [a, b] = [luminance(one), luminance(other)];
  return (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05);
}

/** Makes a colour lighter or darker until it has enough contrast with the reference. Black or white if no shade has. */
export function ensureContrast(color: Oklch, reference: Oklch, least: number): Oklch {
  if (contrastRatio(color, reference) >= least) return color;

  // Moves away from the reference first, as that is the shorter way: 0.5 against 0.6 tries 0.48,
  // then 0.46. Equal lightness starts upwards.
  const first = color.l >= reference.l ? STEP : -STEP;
  for (const step of [first, -first]) {
    // The second direction starts again from the original colour.
    let shade = color;
    for (let taken = 0; taken < MOST_STEPS; taken++) {
      shade = { ...shade, l: clamped(shade.l + step) };
      if (contrastRatio(shade, reference) >= least) return shade;
      // Comes after the contrast check, so the shade at either end is tried too.
      if (shade.l === 0 || shade.l === 1) break;
    }
  }

  // Reached when neither direction was enough. The result may still miss `least`; it is just the
  // better of the two, and black on a tie.
  const black = { ...color, l: 0, c: 0 };
  const white = { ...color, l: 1, c: 0 };
  return contrastRatio(white, reference) > contrastRatio(black, reference) ? white : black;
}

const between = (from: number, to: number, share: number) => from + (to - from) * share;

/** Mixed as the eye sees it. */
export function mixOklab(from: string, to: string, share: number) {
  const target = hexToLab(to);
  // Mixes along a straight line in Lab, so hues needn't be averaged as angles, where 350 and 10
  // would meet at 180.
  return oklchToHex(fromLab(hexToLab(from).map((v, i) => between(v, target[i]!, share)) as Triple));
}

/** Mixed channel by channel: cheap enough for every frame. */
export function fadeHex(from: string, to: string, share: number) {
  // Works on the encoded bytes without any colour conversion: black to white at 0.5 gives 127.5,
  // rounded to "80". The share must stay from 0 to 1, since a byte above 255 would take three
  // digits.
  const target = bytesOf(to);
  return `#${bytesOf(from)
    .map((v, i) => hexByte(between(v, target[i]!, share)))
    .join('')}`;
}
