import type { ProductReview } from '../../src/api/types/productReview';
import { DAY } from '../clock';
import { fixedId } from '../fixedId';
import { resized, picture, type Looks } from './pictures';

/** Comments by number of stars. */
const comments: Record<number, (string | null)[]> = {
  5: [
    'Llegó en menos de una hora y tal como en la foto.',
    'Excelente calidad, lo volveré a pedir.',
    null,
    'A mi familia le encantó. El motorizado, muy amable.',
  ],
  4: ['Muy bueno, aunque esperaba que fuera un poco más grande.', 'Cumple lo que promete.', null],
  3: ['Está bien por el precio.', 'Bueno, pero el empaque llegó algo golpeado.'],
  2: ['No era lo que esperaba. Lo devolví sin problema.'],
};
const stars = [5, 5, 4, 5, 3, 4, 5, 5, 2, 4, 5];
const names = [
  'Gabriela Torres',
  'Luis Cárdenas',
  'María José Vélez',
  null,
  'Andrés Bravo',
  'Pamela Chica',
  'Iván Rosero',
];

/** The number of photos of a product's latest reviews. */
const photographed = [3, 0, 1, 0, 0, 2];

export type EarlierReview = ProductReview & { hidden_at: string | null };

type Reviewed = { id: string; looks: Looks; seed: number; count?: number };

/** The seeded reviews of a product, the latest first. */
export const earlierReviews = ({ id, looks, seed, count }: Reviewed, now: number): EarlierReview[] =>
  Array.from({ length: count ?? (seed * 5) % 12 }, (_, at) => {
    const rating = stars[(seed + at * 3) % stars.length]!;
    const said = comments[rating]!;
    return {
      review_id: id.slice(0, -3) + String(at).padStart(3, '0'),
      customer_name: names[(seed + at) % names.length]!,
      rating,
      comment: said[(seed + at) % said.length]!,
      photos: Array.from({ length: (count && photographed[at]) ?? 0 }, (_photo, view) => ({
        file_object_id: fixedId(`${id}/${at}/${view}`),
        url: picture(looks, view),
        card_url: resized(picture(looks, view), 160),
      })),
      hidden_at: null,
      created_at: new Date(now - (at * 4 + 1 + (seed % 4)) * DAY).toISOString(),
    };
  });
