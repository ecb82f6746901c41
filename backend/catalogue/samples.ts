import { DAY, HOUR, MINUTE } from '../clock';

/** The slugs of products for trying a special case. */
export const samples = {
  /** One variant, plenty of stock, no offer, an open store. */
  plain: 'pan-de-agua-10-unidades',
  sizes: 'vestido-de-verano',
  sizesWithPrices: 'cafe-de-altura',
  colours: 'labial-mate',
  coloursWithPhotos: 'estuche-de-silicona',
  coloursAndSizes: 'buzo-con-capucha',
  endsWithinTheHour: 'parlante-portatil',
  endsIn23Hours: 'audifonos-inalambricos-pulso',
  endsIn3Days: 'mochila-escolar',
  endsIn8Days: 'olla-de-5-litros',
  offerIsOver: 'teclado-compacto',
  offerWithoutEnd: 'torta-de-chocolate-10-porciones',
  lastOne: 'orquidea-en-flor',
  lastThree: 'cartera-de-cuero',
  soldOut: 'robot-para-armar-y-programar',
  lastTwoOfOurOwn: 'memoria-usb-de-64-gb',
  soldOutOfOurOwn: 'pulsera-de-actividad',
  soldOutInOneColour: 'botella-termica-de-750-ml',
  fromTheClosedStore: 'martillo-de-una-16-onzas',
  withoutPictures: 'pan-de-banano-y-nuez',
  withoutReviews: 'miel-de-abeja-500-g',
  offerOnTheCheapestSize: 'vela-de-vainilla-y-canela',
  oneColourWithAPhoto: 'esmalte-de-gel',
  soldOutInItsFirstSize: 'camisa-de-cuadros',
  soldOutInAllColours: 'collar-para-gato',
  withABrokenPicture: 'vela-para-mesa',
  describedInLines: 'guayabera-bordada',
  overAHundredReviews: 'croissant-de-mantequilla',
  /** Some of them with photos. */
  aDozenReviews: 'ramo-campestre',
} as const;

/** The discount in per cent, and how long the offer still runs when the backend starts. */
export const offers: Record<string, { off: number; runs: number | null }> = {
  [samples.endsWithinTheHour]: { off: 25, runs: 40 * MINUTE },
  [samples.endsIn23Hours]: { off: 30, runs: 23 * HOUR },
  [samples.endsIn3Days]: { off: 20, runs: 3 * DAY },
  [samples.endsIn8Days]: { off: 15, runs: 8 * DAY },
  [samples.offerIsOver]: { off: 20, runs: -2 * HOUR },
  [samples.offerWithoutEnd]: { off: 10, runs: null },
  [samples.offerOnTheCheapestSize]: { off: 20, runs: 5 * DAY },
};

export const reviewCounts: Record<string, number> = {
  [samples.withoutReviews]: 0,
  [samples.aDozenReviews]: 12,
  [samples.overAHundredReviews]: 130,
};

export const stocks: Record<string, number> = {
  [samples.plain]: 60,
  [samples.lastOne]: 1,
  [samples.lastThree]: 3,
  [samples.soldOut]: 0,
  [samples.lastTwoOfOurOwn]: 2,
  [samples.soldOutOfOurOwn]: 0,
  [samples.soldOutInAllColours]: 0,
};

/** The index of the only variant that is sold out. */
export const soldOutVariants: Record<string, number> = {
  [samples.soldOutInOneColour]: 1,
  [samples.soldOutInItsFirstSize]: 0,
};

export const descriptions: Record<string, string> = {
  [samples.describedInLines]: '- Lino fresco\n- Bordada a mano\n- Cuatro bolsillos\n- Se lava a máquina',
};
