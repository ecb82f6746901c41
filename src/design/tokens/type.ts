/**
 * Defines the text styles twice over: as measurements in `typeScale` and as class names in `TYPE`,
 * tied together by the same keys. The weights come from the typeface's list of faces, so a style
 * can't ask for a weight that has no face. Size classes are labels and don't rank by size:
 * `text-3xl` is 14 units, `text-xl` is 20.
 */
const typeface = {
  family: 'Archivo',
  faces: { 400: 'Regular', 500: 'Medium', 600: 'SemiBold', 700: 'Bold', 800: 'ExtraBold', 900: 'Black' },
};

/**
 * The template turns the numeric keys into strings, giving '400' to '900'.
 */
type Weight = `${keyof typeof typeface.faces}`;
type Style = { size: number; lineHeight: number; weight: Weight; tabular?: true };

/**
 * `satisfies` checks the entries but keeps their keys, from which `TypeStyle` is derived.
 */
export const typeScale = {
  hero: { size: 44, lineHeight: 46, weight: '900' },
  display: { size: 28, lineHeight: 31, weight: '800' },
  title: { size: 20, lineHeight: 24, weight: '800' },
  heading: { size: 16, lineHeight: 21, weight: '700' },
  body: { size: 14, lineHeight: 21, weight: '400' },
  item: { size: 14, lineHeight: 18, weight: '500' },
  itemStrong: { size: 14, lineHeight: 18, weight: '700' },
  price: { size: 18, lineHeight: 22, weight: '700', tabular: true },
  label: { size: 13, lineHeight: 17, weight: '600' },
  caption: { size: 12, lineHeight: 16, weight: '400' },
  captionStrong: { size: 12, lineHeight: 16, weight: '600' },
  tab: { size: 10.5, lineHeight: 13, weight: '600' },
  numeric: { size: 14, lineHeight: 21, weight: '600', tabular: true },
} satisfies Record<string, Style>;

export type TypeStyle = keyof typeof typeScale;

/** The name under which the font file of a weight is loaded. */
export function nativeFace(weight: Weight) {
  // Weight '900' gives `Archivo_900Black`.
  return `${typeface.family}_${weight}${typeface.faces[weight]}`;
}

/** Classes of each text style; styles of one size and line height share a size class. */
export const TYPE: Record<TypeStyle, string> = {
  hero: 'text-5xl font-hero tracking-tighter',
  display: 'text-2xl font-display tracking-tight',
  title: 'text-xl font-title tracking-tight',
  heading: 'text-lg font-heading',
  body: 'text-base font-body',
  item: 'text-3xl font-item',
  itemStrong: 'text-3xl font-item-strong',
  price: 'text-4xl font-price tabular-nums tracking-tight',
  label: 'text-sm font-label',
  caption: 'text-xs font-caption',
  captionStrong: 'text-xs font-caption-strong',
  tab: 'text-2xs font-tab',
  numeric: 'text-base font-numeric tabular-nums',
};
