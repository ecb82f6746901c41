/*
 * Draws packaged goods as SVG fragments inside a 200 by 200 square, in the shades handed in with
 * each call. Label symbols are drawn around the point 0,0, and one helper scales them and moves
 * them onto a pack. Pack shapes that come with different symbols take a symbol's name and return
 * the drawing function, so the table at the end can pair shape and symbol. Later parts are painted
 * over earlier ones, so the order of the markup matters.
 */
import type { Drawing } from './ink';

/** Symbols on labels. */
const marks = {
  // The white stroke goes round the outline as well as along the vein, because both belong to one
  // path.
  leaf: (colour: string) =>
    `<path d="M-14 12C-16-8 0-18 18-16 18 4 6 18-14 12zM-14 14L6-6" fill="${colour}" stroke="#fff" stroke-width="3" stroke-linecap="round"/>`,
  cross: (colour: string) => `<path d="M-6-17H6v11h11V6H6v11H-6V6h-11V-6h11z" fill="${colour}"/>`,
  // The turn is about 0,0, which is the bean's own centre. The crease runs from y -17 to 17, the
  // full height of the ellipse.
  bean: (colour: string) =>
    `<g transform="rotate(30)"><ellipse rx="12" ry="17" fill="${colour}"/><path d="M0-17c-7 10 7 22 0 34" fill="none" stroke="#fff" stroke-width="3"/></g>`,
  paw: (colour: string) =>
    `<g fill="${colour}"><ellipse cy="7" rx="11" ry="9"/><circle cx="-13" cy="-4" r="5"/><circle cx="-5" cy="-12" r="5.5"/><circle cx="6" cy="-12" r="5.5"/><circle cx="14" cy="-4" r="5"/></g>`,
  // Reaches from y -18 to 21 (8 plus the radius of 13), so it hangs slightly below its centre.
  drop: (colour: string) => `<path d="M0-18C8-6 13 1 13 8a13 13 0 0 1-26 0C-13 1-8-6 0-18z" fill="${colour}"/>`,
  // Each slanted grain names its own centre after the angle; without that, the turn about 0,0
  // would also shift it.
  grain: (colour: string) =>
    `<g fill="${colour}"><ellipse cy="-13" rx="5" ry="8"/><ellipse cx="-9" cy="-3" rx="4.5" ry="8" transform="rotate(-30 -9 -3)"/><ellipse cx="9" cy="-3" rx="4.5" ry="8" transform="rotate(30 9 -3)"/><ellipse cx="-8" cy="11" rx="4.5" ry="8" transform="rotate(-30 -8 11)"/><ellipse cx="8" cy="11" rx="4.5" ry="8" transform="rotate(30 8 11)"/></g>`,
  // The rays stop about 14 from the centre, clear of the disc, which ends at 10 with its stroke.
  sun: (colour: string) =>
    `<g stroke="${colour}" stroke-width="4" stroke-linecap="round"><circle r="8" fill="${colour}"/><path d="M0-18v4M0 14v4M-18 0h4M14 0h4M-13-13l3 3M10 10l3 3M13-13l-3 3M-10 10l-3 3"/></g>`,
};
/**
 * The symbol is scaled around 0,0 first and moved afterwards, so `x` and `y` stay in the pack's
 * units whatever the size.
 */
const mark = (name: keyof typeof marks, x: number, y: number, colour: string, size = 1) =>
  `<g transform="translate(${x} ${y}) scale(${size})">${marks[name](colour)}</g>`;

/**
 * The label covers x 70 to 128 and y 78 to 134, so the symbol goes to its middle, 99,106. Move the
 * two together.
 */
const sack =
  (name: keyof typeof marks): Drawing =>
  ({ main, light, dark, pale }) =>
    `
    <path d="M58 50h84l10 96c1 9-4 14-12 14H60c-8 0-13-5-12-14z" fill="${main}"/><path d="M126 50h16l10 96c1 9-4 14-12 14h-10z" fill="${dark}"/>
    <path d="M56 40h88c4 0 6 2 6 6v8H50v-8c0-4 2-6 6-6z" fill="${dark}"/><path d="M62 64l-6 74" stroke="${light}" stroke-width="7" stroke-linecap="round"/><rect x="70" y="78" width="58" height="56" rx="14" fill="${pale}"/>${mark(name, 99, 106, dark, 1.1)}`;

/**
 * The label spans the whole body, x 66 to 134. The cap reaches 2 units behind the neck, so no gap
 * shows between them.
 */
const bottle =
  (name: keyof typeof marks): Drawing =>
  ({ main, light, dark, pale }) =>
    `
    <rect x="86" y="26" width="28" height="18" rx="5" fill="${dark}"/><path d="M88 42h24v14c0 8 22 14 22 34v64c0 8-5 12-12 12H78c-7 0-12-4-12-12V90c0-20 22-26 22-34z" fill="${main}"/>
    <path d="M78 88c2-8 8-12 13-17" fill="none" stroke="${light}" stroke-width="7" stroke-linecap="round"/><path d="M66 98h68v42H66z" fill="${pale}"/>${mark(name, 100, 119, dark, 0.85)}`;

const jar =
  (name: keyof typeof marks): Drawing =>
  ({ main, light, dark, pale }) =>
    `
    <rect x="56" y="44" width="88" height="24" rx="8" fill="${dark}"/><path d="M62 54h76" stroke="${light}" stroke-width="5" stroke-linecap="round"/>
    <path d="M54 82c0-8 5-14 12-14h68c7 0 12 6 12 14v62c0 9-6 14-14 14H68c-8 0-14-5-14-14z" fill="${main}"/><rect x="54" y="92" width="92" height="44" fill="${pale}"/>${mark(name, 100, 114, dark, 0.95)}`;

/**
 * The top and side faces both slant by 18 units, taking the front's right edge from 142 to 160.
 * The symbol can use `main` here because it lies on a white disc.
 */
const box =
  (name: keyof typeof marks): Drawing =>
  ({ main, light, dark, pale }) =>
    `
    <path d="M48 66l20-18h92l-18 18z" fill="${light}"/><path d="M142 66l18-18v90l-18 18z" fill="${dark}"/><rect x="48" y="66" width="94" height="90" rx="4" fill="${main}"/>
    <path d="M48 122h94v14H48z" fill="${pale}"/><circle cx="95" cy="96" r="22" fill="#fff"/>${mark(name, 95, 96, main, 0.85)}`;

/**
 * The symbol is white on the coloured body, which suits drop, sun and cross. The white lines
 * inside leaf and bean would vanish in it.
 */
const tube =
  (name: keyof typeof marks): Drawing =>
  ({ main, light, dark, pale }) =>
    `
    <path d="M58 34h84l-12 100H70z" fill="${main}"/><path d="M56 28h88v12H56z" fill="${dark}"/><path d="M122 40h19l-11 94h-12z" fill="${dark}" opacity=".45"/><path d="M72 52l6 66" stroke="${light}" stroke-width="7" stroke-linecap="round"/>
    <rect x="74" y="134" width="52" height="30" rx="7" fill="#fff"/><path d="M82 142v14M94 142v14M106 142v14M118 142v14" stroke="${pale}" stroke-width="4"/>${mark(name, 102, 88, '#ffffff', 1)}`;

const pump =
  (name: keyof typeof marks): Drawing =>
  ({ main, light, dark, pale }) =>
    `
    <path d="M94 52V36H72c-6 0-8-4-8-9h44c6 0 8 4 8 9v16z" fill="${dark}"/><rect x="82" y="50" width="38" height="16" rx="5" fill="${dark}"/>
    <rect x="58" y="66" width="86" height="100" rx="20" fill="${main}"/><path d="M70 84v26" stroke="${light}" stroke-width="7" stroke-linecap="round"/><rect x="76" y="92" width="52" height="52" rx="12" fill="${pale}"/>${mark(name, 102, 118, dark, 1)}`;

/**
 * The wave ends at x 52 and 148, the sides of the body. The shade on the right is see-through, so
 * it darkens the white and the coloured part alike.
 */
const carton: Drawing = ({ main, light, dark, pale }) => `
    <path d="M66 36h68v16H66z" fill="${dark}"/><path d="M66 52h68l14 26H52z" fill="${light}"/><rect x="52" y="78" width="96" height="86" rx="4" fill="#fff"/><path d="M52 116c18-12 30 12 48 0s30 12 48 0v44c0 2-2 4-4 4H56c-2 0-4-2-4-4z" fill="${main}"/>
    <path d="M128 78h20v82c0 2-2 4-4 4h-16z" fill="${dark}" opacity=".18"/>${mark('drop', 92, 98, main, 0.8)}<path d="M62 70h20" stroke="${pale}" stroke-width="5" stroke-linecap="round"/>`;

/**
 * Four rows of two pills. Each is a dark ellipse with the main one 2 units higher, which leaves a
 * dark rim below. The joins keep commas between array items out of the markup.
 */
const blister: Drawing = ({ main, light, dark }) => `
    <g transform="rotate(-12 100 100)"><rect x="54" y="40" width="92" height="124" rx="12" fill="#dfe3ec"/><rect x="54" y="36" width="92" height="124" rx="12" fill="#f4f6fa"/>
    ${[58, 86, 114, 142].map((y) => [80, 120].map((x) => `<ellipse cx="${x}" cy="${y}" rx="15" ry="10" fill="${dark}"/><ellipse cx="${x}" cy="${y - 2}" rx="15" ry="10" fill="${main}"/><path d="M${x - 8} ${y - 5}h8" stroke="${light}" stroke-width="4" stroke-linecap="round"/>`).join('')).join('')}
    </g>`;

/**
 * `satisfies` checks that each entry is a drawing but keeps the exact keys, which become subject
 * names. The shape functions run while this table is built, so they must be declared above it.
 */
export const packs = {
  // The first path fills the whole outline; the dark right face and light top then cover their
  // parts, leaving the left face in `main`. The pale tape bends at 126,85, on the edge between top
  // and right face.
  parcel: ({ main, light, dark, pale }) => `
    <path d="M100 40l66 28v72l-66 32-66-32V68z" fill="${main}"/><path d="M100 96l66-28v72l-66 32z" fill="${dark}"/><path d="M100 40l66 28-66 28-66-28z" fill="${light}"/>
    <path d="M60 57l66 28v26l14-6V79L74 51z" fill="${pale}" opacity=".8"/><path d="M48 112l30 14v18l-30-14z" fill="#fff"/><path d="M54 121l18 8M54 128l11 5" stroke="${dark}" stroke-width="3" stroke-linecap="round"/>`,
  carton,
  blister,
  coffee: sack('bean'),
  flour: sack('grain'),
  kibble: sack('paw'),
  juice: bottle('sun'),
  water: bottle('drop'),
  syrup: bottle('cross'),
  oil: bottle('leaf'),
  honey: jar('sun'),
  vitamins: jar('leaf'),
  cream: jar('drop'),
  medicine: box('cross'),
  tea: box('leaf'),
  cereal: box('grain'),
  paste: tube('drop'),
  sunscreen: tube('sun'),
  ointment: tube('cross'),
  shampoo: pump('leaf'),
  soap: pump('drop'),
} satisfies Record<string, Drawing>;
