/*
 * Decides how buttons, links, offers and chips are coloured. A paint holds classes for the box and
 * its text, and beside them the palette role for the icon, which is a key and not a class. Text
 * and icon colour are thus stated separately and have to be changed together. Action buttons and
 * chips get their paint from a function, since it depends on their state; icon buttons and links
 * are looked up by name.
 */
import type { ColorRole } from '@/design/tokens/palette';
import { EDGE, INK, INK_COLOR, ON_SOLID, SOFT, SOLID, type Tone } from '@/design/tokens/tones';

/** Classes of a box and of the text in it, and the palette role of its icons. */
export type Paint = { box: string; ink: string; color: ColorRole };

/**
 * Hover and press are read from data attributes that the component has to set. Both thin the fill
 * to 90% opacity.
 */
export const PRIMARY_FILL = 'bg-app-primary data-[hover=true]:bg-app-primary/90 data-[active=true]:bg-app-primary/90';
export const ACCENT_FILL = 'bg-app-accent data-[hover=true]:bg-app-accent/90 data-[active=true]:bg-app-accent/90';
export const DANGER_FILL = 'bg-app-danger data-[hover=true]:bg-app-danger/90 data-[active=true]:bg-app-danger/90';
export const PROMO_FILL = 'bg-app-promo data-[hover=true]:bg-app-promo/90 data-[active=true]:bg-app-promo/90';
export const PROMO_INK = 'text-app-promo-ink';
export const PROMO_SOFT = 'border-app-promo bg-app-promo/15';

/**
 * Shows only while `data-focus-visible` is true, and replaces the outline with a ring.
 */
export const FOCUS_RING =
  'data-[focus-visible=true]:outline-none data-[focus-visible=true]:ring data-[focus-visible=true]:ring-app-primary-soft';

export type ActionTone = 'primary' | 'secondary' | 'danger' | 'promo';
export type ActionPaint = Paint & { solid: boolean };

const ACTION: Record<ActionTone, ActionPaint> = {
  primary: { box: PRIMARY_FILL, ink: ON_SOLID, color: 'onSolid', solid: true },
  secondary: {
    box: 'border-app-border bg-app-surface dark:bg-app-surface data-[hover=true]:bg-app-surface-variant data-[active=true]:bg-app-surface-variant dark:data-[hover=true]:bg-app-surface-variant dark:data-[active=true]:bg-app-surface-variant',
    ink: 'text-app-text',
    color: 'text',
    solid: false,
  },
  danger: {
    box: 'border-app-danger dark:border-app-danger data-[hover=true]:bg-app-danger-soft data-[active=true]:bg-app-danger-soft',
    ink: 'text-app-danger-ink data-[active=true]:text-app-danger-ink',
    color: 'dangerInk',
    solid: false,
  },
  promo: { box: PROMO_FILL, ink: PROMO_INK, color: 'promoInk', solid: true },
};

/**
 * Stands apart from `ACTION`, which has room for one paint per tone and keeps the outlined look
 * for danger.
 */
const DANGER_SOLID: ActionPaint = { box: DANGER_FILL, ink: ON_SOLID, color: 'onSolid', solid: true };

/** `solid` fills a danger button, which is an outline otherwise; the other tones have one look. */
export function actionPaint(tone: ActionTone, solid = false) {
  return tone === 'danger' && solid ? DANGER_SOLID : ACTION[tone];
}

export type IconButtonTone = 'default' | 'primary' | 'danger' | 'quiet' | 'floating';

/**
 * Shared by the default and danger icon buttons, which differ only in the colour of text and icon.
 */
const OUTLINED = 'border-hair border-app-border bg-app-surface data-[hover=true]:bg-app-surface-variant';

export const ICON_BUTTON: Record<IconButtonTone, Paint> = {
  default: { box: OUTLINED, ink: 'text-app-text', color: 'text' },
  primary: { box: `${PRIMARY_FILL} shadow-md`, ink: ON_SOLID, color: 'onSolid' },
  danger: { box: OUTLINED, ink: 'text-app-danger', color: 'danger' },
  quiet: {
    box: 'bg-app-surface-variant data-[hover=true]:bg-app-primary-soft',
    ink: 'text-app-text-muted',
    color: 'textMuted',
  },
  floating: {
    box: 'bg-app-surface shadow-md data-[hover=true]:bg-app-surface-variant',
    ink: 'text-app-text',
    color: 'text',
  },
};

/** The buy button of a plain product and of an offer, and once the product is in the cart. */
export const BUY_FILL = { accent: ACCENT_FILL, offer: DANGER_FILL };
/**
 * Has no hover or press variant, unlike the fills before it, so the colour stays put under the
 * pointer.
 */
export const BUY_DONE = 'bg-app-success';

/**
 * `satisfies` checks each `color` against the palette roles and still keeps the exact keys and
 * strings in the type.
 */
export const LINK = {
  primary: { ink: 'text-app-primary', color: 'primary' },
  /** For a background in the soft primary colour. */
  soft: { ink: 'text-app-primary-ink', color: 'primaryInk' },
  danger: { ink: 'text-app-danger', color: 'danger' },
  inverse: { ink: 'text-app-text-inverse', color: 'textInverse' },
  muted: { ink: 'text-app-text-muted', color: 'textMuted' },
} satisfies Record<string, Omit<Paint, 'box'>>;

/** Accents of offers. */
export const DEAL = {
  color: 'danger',
  fill: 'bg-app-danger',
  ink: 'text-app-danger',
  inkOnHover: 'group-hover:text-app-danger',
  soft: 'bg-app-danger-soft',
  ring: 'border-app-danger',
  ringOnHover: 'hover:border-app-danger',
  ringFaintOnHover: 'hover:border-app-danger/50',
} satisfies Record<string, string> & { color: ColorRole };

/**
 * Takes its keys from `DEAL`, so an entry added there must get a counterpart in `PLAIN` before
 * this compiles.
 */
type Accent = Record<keyof typeof DEAL, string> & { color: ColorRole };

const PLAIN: Accent = {
  color: 'primary',
  fill: 'bg-app-primary',
  ink: 'text-app-primary-ink',
  inkOnHover: 'group-hover:text-app-primary',
  soft: 'bg-app-primary-soft',
  ring: 'border-app-primary',
  ringOnHover: 'hover:border-app-primary',
  ringFaintOnHover: 'hover:border-app-primary/50',
};

/**
 * Lets a component read the same keys whether or not it shows an offer: `fill` is `bg-app-danger`
 * for an offer and `bg-app-primary` otherwise.
 */
export function accentFor(deal: boolean): Accent {
  return deal ? DEAL : PLAIN;
}

type Chip = {
  tone: Tone;
  selected?: boolean;
  /** Uses the tone for the whole chip, not only for its icon. */
  tinted?: boolean;
  /**
   * Puts the offer accent in place of the tone, except on dashed chips and on removable ones that
   * aren't selected.
   */
  deal?: boolean;
  dashed?: boolean;
  removable?: boolean;
};

/**
 * The first state that applies decides, in the order dashed, selected, removable, deal, tinted,
 * plain. Moving a check changes chips that combine states: one that is removable and a deal keeps
 * its tone's soft fill because `removable` is tested first.
 */
export function chipPaint({ tone, selected, tinted, deal, dashed, removable }: Chip): Paint {
  if (dashed)
    return { box: 'border-dashed border-app-primary bg-app-surface', ink: 'text-app-primary', color: 'primary' };
  if (selected) {
    // Without `tinted`, a selected chip turns primary whatever its tone: `success` gives
    // `bg-app-primary`, and `bg-app-success` only when tinted. A deal overrides both.
    const shown = tinted ? tone : 'primary';
    const box = deal ? `${DEAL.ring} ${DEAL.fill}` : `${EDGE[shown]} ${SOLID[shown]}`;
    return { box, ink: ON_SOLID, color: 'onSolid' };
  }
  // From here on the chip is neither dashed nor selected, and the icon takes the tone's colour
  // unless the chip is a deal.
  const color = INK_COLOR[tone];
  if (removable) return { box: `${EDGE[tone]} ${SOFT[tone]}`, ink: INK[tone], color };
  if (deal) return { box: `${DEAL.ring} bg-transparent`, ink: DEAL.ink, color: 'danger' };
  if (tinted) return { box: `${EDGE[tone]} bg-app-surface`, ink: 'text-app-text', color };
  // The tone survives only in the icon; border and text stay neutral.
  return { box: 'border-app-border bg-app-surface', ink: 'text-app-text-muted', color };
}
