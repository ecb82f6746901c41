import { found, type Page } from '../handler';
import { isSubject, logo, offers, photo, spread, sticker, type Subject } from './drawings/picture';

/** A drawing and its colour, such as "croissant #e0a04a". */
export type Looks = `${Subject} #${string}`;

/** The path contains everything to draw: the subject, its colour, and the view. */
export const picture = (looks: Looks, view: number | 'alone' | 'logo') =>
  `/pictures/${looks.replace(' #', '-')}-${view}.svg`;

/** A smaller copy of a picture. */
export const resized = (path: string, side: number) => `${path}?side=${side}`;

const LARGE = 800;

export const pages: Page[] = [
  {
    pattern: '/pictures/{name}',
    answer(request, _, { name = '' }) {
      const side = Math.min(Number(new URL(request.url).searchParams.get('side')) || LARGE, LARGE);
      return new Response(found(drawn(name, side)), {
        headers: { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=86400' },
      });
    },
  },
];

function drawn(name: string, side: number) {
  if (name === 'offers.svg') return offers(side);
  if (name === 'spread.svg') return spread(side);
  const [, subject = '', colour = '', view = ''] = /^(\w+)-([0-9a-f]{6})-(\d|alone|logo)\.svg$/.exec(name) ?? [];
  if (!isSubject(subject)) return null;
  if (view === 'alone') return sticker(subject, `#${colour}`, side);
  if (view === 'logo') return logo(subject, `#${colour}`, side);
  return photo(subject, `#${colour}`, Number(view), side);
}
