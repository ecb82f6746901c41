/*
 * Checks which class names survive when `classes` joins them, with the app's own tokens beside
 * Tailwind's steps.
 */
import { classes } from '@/design/theme/classes';
import { CARD, CARD_SELECTED } from '@/design/tokens/boxes';
import { TYPE } from '@/design/tokens/type';

// Each case has the parts in order and the expected result. A later class removes an earlier one
// for the same property, and the survivors keep their order: `border-line` replaces the width
// `border`, but not the colour. `pt-xs` overrides one side of `p-md`, so both remain.
test.each([
  ['a token takes the place of a step', ['gap-3', 'gap-lg'], 'gap-lg'],
  [
    'a size class is no colour',
    ['text-app-text', TYPE.caption, 'text-app-text-muted'],
    `${TYPE.caption} text-app-text-muted`,
  ],
  [
    'a border keeps its colour when its width changes',
    ['border border-app-border', 'border-line'],
    'border-app-border border-line',
  ],
  ['sizes of a named group', ['h-control-field w-control-field', 'h-control-touch'], 'w-control-field h-control-touch'],
  ['a side stands beside the whole', ['p-md', 'pt-xs'], 'p-md pt-xs'],
  [
    'states are apart from rest',
    ['bg-app-surface data-[active=true]:bg-app-border', 'bg-app-primary'],
    'data-[active=true]:bg-app-border bg-app-primary',
  ],
  ['layers and opacities', ['z-bar opacity-disabled', 'z-toast opacity-unavailable'], 'z-toast opacity-unavailable'],
  ['a selected card', [CARD, CARD_SELECTED], `rounded-lg border ${CARD_SELECTED}`],
  ['nothing', [undefined, ''], ''],
])('%s', (_, parts, joined) => {
  expect(classes(...parts)).toBe(joined);
});
