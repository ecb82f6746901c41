import { palettes } from '@/design/tokens/palette';
import { elevation, layer, opacity, radius, ratio, SIZES, spacing, stroke } from '@/design/tokens/scales';
import { type TypeStyle, typeScale } from '@/design/tokens/type';
import {
  colorVars,
  elevationVars,
  fontVars,
  hyphened,
  scaleVars,
  type StyleVariables,
} from '@/design/tokens/variables';

/** The text style whose size and line height each size class takes. */
const TEXT_SIZES: Record<string, TypeStyle> = {
  '2xs': 'tab',
  xs: 'caption',
  sm: 'label',
  base: 'body',
  lg: 'heading',
  xl: 'title',
  '2xl': 'display',
  '3xl': 'item',
  '4xl': 'price',
  '5xl': 'hero',
};

/** The style sheet that gives every token its variable and its classes. */
export function vocabularyCss() {
  return `/* Made from the tokens by \`npx tsx scripts/styles.mjs\`. */

@layer theme {
  :root {
${lines({ ...scaleVars(), ...fontVars() }, 4)}

    @variant light {
${lines({ ...colorVars(palettes.light), ...elevationVars('light') }, 6)}
    }

    @variant dark {
${lines({ ...colorVars(palettes.dark), ...elevationVars('dark') }, 6)}
    }
  }
}

@theme inline {
  --shadow-*: initial;
${lines(classKeys(), 2)}
}

${shadows()}`;
}

function lines(variables: StyleVariables, indent: number) {
  return Object.entries(variables)
    .map(([name, value]) => `${' '.repeat(indent)}${name}: ${value};`)
    .join('\n');
}

/** With Tailwind's own classes, Android would draw four empty shadows beside each one. */
function shadows() {
  return Object.keys(elevation)
    .map((key) => `@utility shadow-${key} {\n  box-shadow: var(--app-elevation-${key});\n}\n`)
    .join('\n');
}

/** The endings of class names, for each kind of class, with their variables. */
function classKeys(): StyleVariables {
  const reading = (kind: string, group: string, scale: object) =>
    Object.keys(scale).map((key) => [`--${kind}-${key}`, `var(--app-${group}-${key})`]);

  return Object.fromEntries([
    ...Object.keys(palettes.light).map((role) => [
      `--color-app-${hyphened(role)}`,
      `rgb(var(--app-${hyphened(role)}))`,
    ]),
    ...reading('spacing', 'space', spacing),
    ...Object.entries(SIZES).flatMap(([group, sizes]) => reading(`spacing-${group}`, group, sizes)),
    ...reading('radius', 'radius', radius),
    ...reading('border-width', 'stroke', stroke),
    ...reading('z-index', 'layer', layer),
    ...reading('opacity', 'opacity', opacity),
    ...reading('aspect', 'ratio', ratio),
    ...Object.keys(typeScale).map((style) => [`--font-${hyphened(style)}`, `var(--app-font-${style})`]),
    ...Object.entries(TEXT_SIZES).flatMap(([key, style]) => [
      [`--text-${key}`, `var(--app-text-${style})`],
      [`--text-${key}--line-height`, `var(--app-leading-${style})`],
    ]),
  ]);
}
