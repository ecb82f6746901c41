import { type ColorMode, palettes } from '@/design/tokens/palette';

/** The two colours of a gradient, from `deep` to `light`. */
export type WashPair = { deep: string; light: string };

const gradient: Record<ColorMode, readonly [string, string]> = {
  light: ['#2563EB', '#1238B8'],
  dark: ['#1E4FA8', '#0E2350'],
};

/** Blue, sky, indigo, cyan. */
const washes: Record<ColorMode, WashPair[]> = {
  light: [
    { deep: '#1238B8', light: '#2563EB' },
    { deep: '#0369A1', light: '#0EA5E9' },
    { deep: '#3730A3', light: '#6366F1' },
    { deep: '#0E7490', light: '#06B6D4' },
  ],
  dark: [
    { deep: '#0E2A86', light: '#1D4ED8' },
    { deep: '#075985', light: '#0284C7' },
    { deep: '#312E81', light: '#4F46E5' },
    { deep: '#155E75', light: '#0891B2' },
  ],
};

const promo: Record<ColorMode, WashPair> = {
  light: { deep: '#F08C00', light: '#FFCB3D' },
  dark: { deep: '#C27400', light: '#EBA622' },
};

export const brand = {
  id: 'brand',
  brand: {
    name: 'Varelo',
    tagline: 'Varias tiendas, un solo pedido',
    site: 'varelo.ec',
    email: 'ayuda@varelo.ec',
    businessEmail: 'negocios@varelo.ec',
    /** The colours of the company behind the app. */
    company: { deep: '#081A33', bright: '#00A8E8' },
    wordmark: { lead: 'Var', accent: 'elo', weight: '800', letterSpacing: '-0.025em' },
    gradient,
    washes,
    promo,
    /** The colours that a store can choose from, in this order. */
    storeColors: [
      '#1D4ED8',
      '#4338CA',
      '#6D28D9',
      '#A21CAF',
      '#BE185D',
      '#B91C1C',
      '#C2410C',
      '#B45309',
      '#4D7C0F',
      '#15803D',
      '#0F766E',
      '#0E7490',
      '#334155',
      '#78350F',
    ],
  },
  ...palettes,
};

export const BRAND_NAME = brand.brand.name;

/** Fills the placeholders of texts that name the brand or a contact. */
export const BRAND_VALUES = {
  brand: brand.brand.name,
  site: brand.brand.site,
  email: brand.brand.email,
  businessEmail: brand.brand.businessEmail,
};

export const BRAND_WORDMARK = brand.brand.wordmark;
export const BRAND_GRADIENT = brand.brand.gradient;
export const BRAND_WASHES = brand.brand.washes;
export const BRAND_PROMO = brand.brand.promo;
export const STORE_COLORS = brand.brand.storeColors;
/** The most colours one store may pick. */
export const STORE_COLOR_COUNT = 2;
