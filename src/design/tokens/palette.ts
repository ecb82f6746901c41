const light = {
  background: '#F1F2F4',
  /** Cards, sheets, bars, fields; roads on the map. */
  surface: '#FFFFFF',
  /** Wells, quiet fills and hover; the map's ground. */
  surfaceVariant: '#EDEFF2',
  border: '#E1E4E8',
  text: '#0F1111',
  textMuted: '#565E66',
  /** On coloured washes and the brand gradient. */
  textInverse: '#FFFFFF',
  /** On solid fills of a tone. */
  onSolid: '#FFFFFF',
  primary: '#2563EB',
  primarySoft: '#D6E2FF',
  primaryInk: '#2056E0',
  /** The plain buy button. */
  accent: '#0579CC',
  promo: '#FFB81C',
  promoInk: '#3A2300',
  success: '#0E6E28',
  successSoft: '#CDEFD8',
  warning: '#9A4400',
  warningSoft: '#FFDA66',
  /** Also the accent of every offer. */
  danger: '#B80A33',
  dangerSoft: '#FFD0DB',
  /** Reads on every pale fill, not only on its own. */
  dangerInk: '#B80A33',
  info: '#0A6480',
  infoSoft: '#A8E8F8',
};

export type Palette = typeof light;
export type ColorRole = keyof Palette;
export type ColorMode = 'light' | 'dark';

const dark: Palette = {
  background: '#0A0C10',
  surface: '#15181E',
  surfaceVariant: '#21252D',
  border: '#2A2F38',
  text: '#F4F6F8',
  textMuted: '#A1AAB5',
  textInverse: '#FFFFFF',
  onSolid: '#0A0C10',
  primary: '#60A5FA',
  primarySoft: '#1A3358',
  primaryInk: '#60A5FA',
  accent: '#1E90E0',
  promo: '#E9A920',
  promoInk: '#2A1900',
  success: '#5FD877',
  successSoft: '#15361F',
  warning: '#FFC43D',
  warningSoft: '#3D2D06',
  danger: '#F0607A',
  dangerSoft: '#401622',
  dangerInk: '#F4758B',
  info: '#3BCFE6',
  infoSoft: '#0C3139',
};

export const palettes: Record<ColorMode, Palette> = { light, dark };
