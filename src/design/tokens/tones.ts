import type { ColorRole } from '@/design/tokens/palette';

export type Tone = 'neutral' | 'primary' | 'success' | 'warning' | 'danger' | 'info';
export type SolidTone = Tone | 'promo' | 'promoInk';

/** A full-strength fill; text on it takes `ON_SOLID`. */
export const SOLID: Record<SolidTone, string> = {
  neutral: 'bg-app-text-muted',
  primary: 'bg-app-primary',
  success: 'bg-app-success',
  warning: 'bg-app-warning',
  danger: 'bg-app-danger',
  info: 'bg-app-info',
  promo: 'bg-app-promo',
  promoInk: 'bg-app-promo-ink',
};

export const ON_SOLID = 'text-app-on-solid';

/** A pale fill; text on it takes `INK`. */
export const SOFT: Record<Tone, string> = {
  neutral: 'bg-app-surface-variant',
  primary: 'bg-app-primary-soft',
  success: 'bg-app-success-soft',
  warning: 'bg-app-warning-soft',
  danger: 'bg-app-danger-soft',
  info: 'bg-app-info-soft',
};

export const INK: Record<Tone, string> = {
  neutral: 'text-app-text-muted',
  primary: 'text-app-primary-ink',
  success: 'text-app-success',
  warning: 'text-app-warning',
  danger: 'text-app-danger',
  info: 'text-app-info',
};

/** `INK` for icons. */
export const INK_COLOR: Record<Tone, ColorRole> = {
  neutral: 'textMuted',
  primary: 'primaryInk',
  success: 'success',
  warning: 'warning',
  danger: 'danger',
  info: 'info',
};

export const EDGE: Record<Tone, string> = {
  neutral: 'border-app-border',
  primary: 'border-app-primary',
  success: 'border-app-success',
  warning: 'border-app-warning',
  danger: 'border-app-danger',
  info: 'border-app-info',
};

/** The coloured bar at the side of a card. */
export const STRIPE: Record<Tone, string> = {
  neutral: 'bg-app-border',
  primary: 'bg-app-primary',
  success: 'bg-app-success',
  warning: 'bg-app-warning',
  danger: 'bg-app-danger',
  info: 'bg-app-info',
};

/** The note under a delivery point: none chosen, outside the area served, accepted. */
export const STANDING_INK = {
  missing: 'text-app-text-muted',
  outside: 'text-app-danger',
  ready: 'text-app-success',
};
