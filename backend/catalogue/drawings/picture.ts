/*
 * Turns a subject's name and a colour into a complete SVG picture, as text. The name picks a
 * drawing from the merged tables, the colour becomes its shades, and the fragment, made for a 200
 * by 200 square, is placed on a canvas of 400 by 400. Backgrounds and shadows go in before the
 * things that must cover them.
 */
import { food } from './food';
import { home } from './home';
import { inkOf, mixed, type Drawing } from './ink';
import { packs } from './packs';
import { play } from './play';
import { things } from './things';
import { wear } from './wear';

/**
 * If two tables held the same name, the later one in this list would win.
 */
const drawings = { ...food, ...packs, ...wear, ...home, ...things, ...play };
export type Subject = keyof typeof drawings;

/**
 * Checks own keys only, so an inherited name such as `toString` is refused.
 */
export const isSubject = (name: string): name is Subject => Object.hasOwn(drawings, name);

const TABLES = ['#f3ead9', '#e6eef6', '#eee8f5', '#e7f2e9'];

/** Three photos of a product: the whole, closer, and with a second one. */
const views = [
  (thing: string) => shadow(112, 322) + placed(thing, 200, 196, 1.55),
  (thing: string) => shadow(136, 350) + placed(thing, 200, 200, 1.9, -9),
  (thing: string) => shadow(150, 322) + placed(thing, 272, 190, 1.05, 7) + placed(thing, 150, 212, 1.35, -4),
];

/** A product's photo, in front of its own colour or on a table. */
export function photo(subject: Subject, colour: string, view: number, side: number) {
  // A subject of 3 letters in view 2 gives 5 % 4 = 1, the second colour, so the choice is the same
  // on each call.
  const table = TABLES[(subject.length + view) % TABLES.length]!;
  const edge = view === 0 ? mixed(colour, '#ffffff', 0.74) : table;
  return framed(side, ground(mixed(edge, '#ffffff', 0.62), edge), views[view % views.length]!(draw(subject, colour)));
}

/** The thing without a background. */
export const sticker = (subject: Subject, colour: string, side: number) =>
  framed(side, placed(draw(subject, colour), 200, 200, 1.9));

export const logo = (subject: Subject, colour: string, side: number) =>
  framed(side, `<path fill="${colour}" d="M0 0h400v400H0z"/>`, placed(draw(subject, '#fff4e2'), 200, 200, 1.5));

/** The marketplace's own picture, with products from many categories. */
export const spread = (side: number) =>
  framed(
    side,
    ground('#fff6ea', '#f6d9c4'),
    shadow(176, 330),
    placed(draw('plant', '#c9744b'), 74, 168, 0.95, -4),
    placed(draw('headphones', '#4f6fd0'), 314, 150, 1.02, 8),
    placed(draw('baguette', '#d9a05b'), 236, 142, 1.05, -22),
    placed(draw('bouquet', '#e8739a'), 166, 140, 1.15, -8),
    placed(draw('handbag', '#d8573c'), 196, 226, 1.4),
    placed(draw('apple', '#d0453f'), 82, 270, 0.72, -6),
    placed(draw('duck', '#f7c92f'), 322, 264, 0.8, 4),
  );

/**
 * The turned group opens in the first part and closes in the last, so the parts must stay together
 * and in order.
 */
export const offers = (side: number) =>
  framed(
    side,
    `<g transform="rotate(-14 200 200)"><path d="M92 118l96-56c8-5 16-5 24 0l96 56c8 5 12 11 12 20v174c0 17-9 26-26 26H106c-17 0-26-9-26-26V138c0-9 4-15 12-20z" fill="#fff"/>`,
    `<circle cx="200" cy="112" r="17" fill="#e0435a"/><path d="M256 178L144 290" stroke="#e0435a" stroke-width="24" stroke-linecap="round"/>`,
    `<g fill="none" stroke="#e0435a" stroke-width="20"><circle cx="150" cy="190" r="24"/><circle cx="250" cy="278" r="24"/></g></g>`,
  );

const draw = (subject: Subject, colour: string) => (drawings[subject] as Drawing)(inkOf(colour));

const framed = (side: number, ...parts: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${side}" height="${side}" viewBox="0 0 400 400">${parts.join('')}</svg>`;

/**
 * Read the transforms from right to left: the square's middle goes to 0,0, is scaled and turned
 * there, then moves to `x`,`y`. At size 1.9 around 200, a square of 380 covers 10 to 390.
 */
const placed = (thing: string, x: number, y: number, size: number, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size}) translate(-100 -100)">${thing}</g>`;

const shadow = (width: number, y: number) => `<ellipse cx="200" cy="${y}" rx="${width}" ry="14" opacity=".1"/>`;

const ground = (middle: string, edge: string) =>
  `<defs><radialGradient id="g" cx=".5" cy=".42" r=".75"><stop offset="0" stop-color="${middle}"/><stop offset="1" stop-color="${edge}"/></radialGradient></defs><path fill="url(#g)" d="M0 0h400v400H0z"/>`;
