/*
 * Class strings for the surfaces and squares of the interface. Where a surface extends another it
 * embeds its string, so a change to the plain card also reaches grouped rows. The square records
 * are typed by the size keys of the scales, so a size added there fails to compile until it has
 * its classes here.
 */
import type { BadgeSize, ControlSize, FigureSize } from '@/design/tokens/scales';

export const CARD = 'rounded-lg border border-app-border bg-app-surface';
export const CARD_PAD = { md: 'p-md', lg: 'p-lg' };
/** Added after the card's own classes. */
export const CARD_SELECTED = 'border-app-primary bg-app-primary-soft';
/** Rows that share one card. */
export const GROUP = `overflow-hidden ${CARD}`;
export const WELL = 'rounded-md bg-app-surface-variant';
export const MERCH_CARD = 'rounded-xl border border-app-border bg-app-surface shadow-sm';
export const FLOATING = 'rounded-xl bg-app-surface shadow-lg';
/** Covers products that can't be bought. */
export const VEIL = 'bg-app-background/65';

export const CONTROL_SQUARE: Record<ControlSize, string> = {
  dense: 'h-control-dense w-control-dense',
  compact: 'h-control-compact w-control-compact',
  field: 'h-control-field w-control-field',
  touch: 'h-control-touch w-control-touch',
};

/**
 * The same key picks the matching icon from `BADGE_GLYPH`: `hero` pairs a disc of 64 with the
 * `display` glyph of 32.
 */
export const BADGE_SQUARE: Record<BadgeSize, string> = {
  xs: 'h-badge-xs w-badge-xs',
  sm: 'h-badge-sm w-badge-sm',
  md: 'h-badge-md w-badge-md',
  lg: 'h-badge-lg w-badge-lg',
  xl: 'h-badge-xl w-badge-xl',
  xxl: 'h-badge-xxl w-badge-xxl',
  hero: 'h-badge-hero w-badge-hero',
};

export const FIGURE_SQUARE: Record<FigureSize, string> = {
  sm: 'h-figure-sm w-figure-sm',
  md: 'h-figure-md w-figure-md',
  lg: 'h-figure-lg w-figure-lg',
  xl: 'h-figure-xl w-figure-xl',
  xxl: 'h-figure-xxl w-figure-xxl',
};
