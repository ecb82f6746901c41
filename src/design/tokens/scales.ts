// Lengths in layout units. The order of the keys is the order of their style variables.

export const radius = { sm: 8, md: 12, lg: 18, xl: 26, full: 999 };

export const spacing = { xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32 };

/** Diameters of round badges and icon discs. */
export const badgeSize = { xs: 18, sm: 24, md: 32, lg: 40, xl: 48, xxl: 56, hero: 64 };

/** Sizes of icons. */
export const glyph = { xs: 12, sm: 14, md: 16, lg: 18, xl: 20, xxl: 24, display: 32, hero: 48 };

/** Faces, illustrations and the brand loader. */
export const figure = { sm: 30, md: 36, lg: 56, xl: 80, xxl: 96 };

export const dialogWidth = { xs: 360, sm: 420, md: 520, lg: 640 };

/** Heights of buttons and fields, and the sides of square controls. */
export const control = { dense: 28, compact: 36, field: 44, touch: 48 };

/** The `hitSlop` that makes a small control as easy to hit as a large one. */
export const reach = (height: number) => (control.touch - height) / 2;

export const input = {
  area: 88,
  check: 20,
  toggle: { width: 44, height: 26, knob: 20 },
  otp: { width: 48, height: 56 },
  action: 120,
};

export const dot = { sm: 6, md: 8, lg: 12 };

/** Borders, rules and the coloured stripe at a card's side. */
export const stroke = { hair: 1, line: 2, stripe: 4 };

export const iconStroke = { regular: 2, bold: 2.5, heavy: 3 };

/** Largest widths of content columns. */
export const measure = { narrow: 420, form: 560, reading: 720, page: 1200 };

/** Columns of tables, and whole tables. */
export const column = { xs: 80, sm: 100, md: 120, lg: 150, xl: 200, xxl: 250 };

export const tile = { stat: 160 };

/** Cards in horizontal rails. */
export const shelf = { sm: 168, md: 240, lg: 312 };

/** Width to height. */
export const ratio = { band: 2.5 };

const pane = { rail: 216, list: 320, aside: 320, asideWide: 384 };

export const frame = { map: 240, mapWide: 360, chart: 240 };

/** Groups of which height, width and their limits take a key: "h-control-field". */
export const SIZES = {
  badge: badgeSize,
  column: column,
  control: control,
  dialog: dialogWidth,
  dot: dot,
  figure: figure,
  frame: frame,
  measure: measure,
  pane: pane,
  shelf: shelf,
  stroke: stroke,
  tile: tile,
  input: { area: input.area, check: input.check, action: input.action },
};

/** Stacking order, higher in front. */
export const layer = { raised: 1, bar: 10, dock: 20, flight: 100, overlay: 1000, modal: 9999, toast: 10000 };

export const opacity = { disabled: 0.4, unavailable: 0.6 };

export const elevation = {
  none: 'none',
  sm: '0 1px 3px rgba(15,17,17,.07)',
  md: '0 6px 20px rgba(15,17,17,.09)',
  lg: '0 18px 44px rgba(15,17,17,.16)',
};

export const elevationDark: typeof elevation = {
  none: 'none',
  sm: '0 1px 3px rgba(0,0,0,.45)',
  md: '0 6px 20px rgba(0,0,0,.5)',
  lg: '0 18px 44px rgba(0,0,0,.6)',
};

type Glyph = keyof typeof glyph;
export type ControlSize = keyof typeof control;
export type BadgeSize = keyof typeof badgeSize;
export type FigureSize = keyof typeof figure;

/** The icon that suits a container of each size. */
export const CONTROL_GLYPH: Record<ControlSize, Glyph> = { dense: 'sm', compact: 'md', field: 'lg', touch: 'xl' };
export const BADGE_GLYPH: Record<BadgeSize, Glyph> = {
  xs: 'xs',
  sm: 'sm',
  md: 'md',
  lg: 'lg',
  xl: 'xl',
  xxl: 'xxl',
  hero: 'display',
};
export const FIGURE_GLYPH: Record<FigureSize, Glyph> = { sm: 'sm', md: 'md', lg: 'xxl', xl: 'display', xxl: 'hero' };
