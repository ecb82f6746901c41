/*
 * Holds drawings of clothes, shoes, bags and other things to wear, each a function from a set of
 * shades to SVG markup for a 200 by 200 square. The usual order is the whole outline in `main`,
 * then darker parts and seams, and light strokes near the end as highlights. Handles and straps
 * that belong behind come first. Many shapes are symmetrical around x 100, so a change on one side
 * needs its mirror image on the other.
 */
import type { Drawing } from './ink';

/**
 * The keys become subject names when the tables are merged, so a new entry here is a new subject
 * without further registration.
 */
export const wear = {
  // The collar begins with the same curve as the neckline, so the two fit exactly. Change both if
  // the neck changes.
  tshirt: ({ main, light, dark }) => `
    <path d="M76 40c6 12 42 12 48 0l34 16c5 2 7 6 5 11l-12 30c-2 4-6 5-10 3l-11-5v57c0 6-4 10-10 10H80c-6 0-10-4-10-10V95l-11 5c-4 2-8 1-10-3L37 67c-2-5 0-9 5-11z" fill="${main}"/>
    <path d="M76 40c6 12 42 12 48 0l8 4c-8 20-56 20-64 0z" fill="${dark}"/><path d="M118 162h2c6 0 10-4 10-10V80c-2 30-6 60-12 82z" fill="${dark}" opacity=".5"/><path d="M82 82v44" stroke="${light}" stroke-width="7" stroke-linecap="round"/>`,
  // The collar's two points meet at 100,64, where the line down the front begins. The buttons sit
  // 6 units to its right, 22 apart.
  shirt: ({ main, light, dark, pale }) => `
    <path d="M76 40h48l34 16c5 2 7 6 6 11l-10 62c-1 4-4 6-8 5l-16-4v22c0 6-4 10-10 10H80c-6 0-10-4-10-10v-22l-16 4c-4 1-7-1-8-5L36 67c-1-5 1-9 6-11z" fill="${main}"/>
    <path d="M70 80v50M130 80v50M100 64v98" stroke="${dark}" stroke-width="4"/><path d="M76 38l24 26-18 14-14-30zM124 38l-24 26 18 14 14-30z" fill="${light}"/><g fill="${pale}"><circle cx="106" cy="88" r="3.5"/><circle cx="106" cy="110" r="3.5"/><circle cx="106" cy="132" r="3.5"/></g>`,
  // The hood is painted over the body, and its see-through opening over the hood. The cords
  // follow, since either would hide them.
  hoodie: ({ main, light, dark }) => `
    <path d="M70 52c0-16 14-24 30-24s30 8 30 24l26 12c6 3 8 8 8 14l2 60c0 6-4 9-10 9h-14c-5 0-8-3-8-8v13c0 6-4 10-10 10H76c-6 0-10-4-10-10v-13c0 5-3 8-8 8H44c-6 0-10-3-10-9l2-60c0-6 2-11 8-14z" fill="${main}"/>
    <path d="M66 88v50M134 88v50" stroke="${dark}" stroke-width="4"/><path d="M74 54c0-14 10-20 26-20s26 6 26 20c0 12-12 20-26 20s-26-8-26-20z" fill="${dark}"/><path d="M84 54c0-7 6-11 16-11s16 4 16 11c0 8-7 13-16 13s-16-5-16-13z" fill="#3a2f4d" opacity=".45"/>
    <path d="M90 74v22M110 74v22" stroke="${light}" stroke-width="5" stroke-linecap="round"/><path d="M78 146l8-26h28l8 26z" fill="${dark}"/>`,
  // The belt spans x 80 to 120 at y 90, exactly the waist of the outline; the folds start below it
  // at 104.
  dress: ({ main, light, dark }) => `
    <path d="M76 32h10c2 14 26 14 28 0h10l4 36-8 22c6 30 22 48 28 66 1 5-2 8-6 8H58c-4 0-7-3-6-8 6-18 22-36 28-66l-8-22z" fill="${main}"/><path d="M80 90h40v9H80z" fill="${dark}"/>
    <path d="M86 104c-2 22-8 40-16 54M114 104c2 22 8 40 16 54M100 104v54" fill="none" stroke="${dark}" stroke-width="4" stroke-linecap="round"/><path d="M82 48l-2 20" stroke="${light}" stroke-width="6" stroke-linecap="round"/>`,
  // The waistband stands out a unit or so beyond the cloth on both sides, so the cloth's edge does
  // not show beside it.
  trousers: ({ main, light, dark }) => `
    <path d="M66 34h68l12 124c0 5-3 8-8 8h-20c-4 0-7-3-8-7l-10-69-10 69c-1 4-4 7-8 7H62c-5 0-8-3-8-8z" fill="${main}"/><path d="M65 34h70l2 14H63z" fill="${dark}"/>
    <path d="M100 48v42M72 58c-2 8-6 12-12 14M128 58c2 8 6 12 12 14" fill="none" stroke="${dark}" stroke-width="4" stroke-linecap="round"/><path d="M72 90l-5 54M132 100l4 44" stroke="${light}" stroke-width="6" stroke-linecap="round"/>`,
  // The upper runs down to y 141 and the white sole starts at 136, covering its lower edge. The
  // three laces step down along the slope, 13 units apart.
  sneaker: ({ main, light, dark }) => `
    <path d="M30 78c10 6 22 4 30-6 4-5 10-5 14-1l38 33c8 7 20 10 34 11 14 2 26 8 26 20v6H28z" fill="${main}"/><path d="M28 112c16 8 40 12 60 26H28z" fill="${dark}"/>
    <path d="M26 136h148c0 12-6 18-16 18H40c-9 0-14-6-14-18z" fill="#fff"/><path d="M26 146h146" stroke="#d9d6e2" stroke-width="4"/><g stroke="#fff" stroke-width="6" stroke-linecap="round"><path d="M84 84l-12 10M97 95l-12 10M110 107l-12 10"/></g><path d="M40 88c4 1 8 1 12-1" stroke="${light}" stroke-width="6" stroke-linecap="round" fill="none"/>`,
  // Both curved seams start at 96,50, the top of the crown, and the button is painted there to
  // cover the joint.
  cap: ({ main, light, dark }) => `
    <path d="M36 114c0-40 26-64 60-64s60 24 60 64z" fill="${main}"/><path d="M112 106c30-4 60 4 66 20 2 6-3 9-9 8-18-6-36-10-60-10z" fill="${dark}"/><path d="M36 112h124c0 8-4 14-10 14H46c-6 0-10-6-10-14z" fill="${dark}"/>
    <path d="M96 50c-14 14-20 36-20 62M96 50c14 14 20 36 20 62" fill="none" stroke="${dark}" stroke-width="4"/><circle cx="96" cy="50" r="6" fill="${dark}"/><path d="M50 92c3-11 9-19 17-24" fill="none" stroke="${light}" stroke-width="7" stroke-linecap="round"/>`,
  // The back sock is the dark one and comes first. The front sock starts 22 units further left and
  // 8 lower, which leaves part of the other in view.
  socks: ({ main, light, dark }) => `
    <path d="M96 40h44v66c0 8-4 13-10 17l-38 26c-12 8-26 2-26-10 0-8 4-13 10-17l20-13z" fill="${dark}"/><path d="M74 48h44v66c0 8-4 13-10 17l-38 26c-12 8-28 2-28-10 0-8 4-13 10-17l22-13z" fill="${main}"/>
    <path d="M74 48h44v14H74z" fill="${light}"/><path d="M74 76h44M74 88h44" stroke="${light}" stroke-width="5"/><path d="M52 130c-8 5-10 9-10 17 0 12 16 18 28 10l4-3c-2-14-10-22-22-24z" fill="${light}"/>`,
  // The handle's ends go 6 units behind the bag's top edge. The flap hangs to y 122 in the middle,
  // so the clasp, from 104 to 126, lies across its edge.
  handbag: ({ main, light, dark }) => `
    <path d="M68 84V68c0-20 14-32 32-32s32 12 32 32v16" fill="none" stroke="${dark}" stroke-width="10"/><path d="M46 78h108l10 74c1 7-3 12-10 12H46c-7 0-11-5-10-12z" fill="${main}"/><path d="M46 78h108l4 32c-36 16-80 16-116 0z" fill="${dark}"/>
    <rect x="88" y="104" width="24" height="22" rx="6" fill="#f2cf63"/><path d="M56 130l-3 18" stroke="${light}" stroke-width="7" stroke-linecap="round"/>`,
  // The side pockets overlap the body by 2 units on each side, at x 50 to 52 and 148 to 150, so no
  // gap opens.
  backpack: ({ main, light, dark }) => `
    <path d="M82 46c0-22 36-22 36 0" fill="none" stroke="${dark}" stroke-width="9"/><path d="M50 86c0-28 20-44 50-44s50 16 50 44v64c0 8-5 14-14 14H64c-9 0-14-6-14-14z" fill="${main}"/><path d="M42 104h10v44H42c-5 0-8-4-8-9v-26c0-5 3-9 8-9zM158 104h-10v44h10c5 0 8-4 8-9v-26c0-5-3-9-8-9z" fill="${dark}"/>
    <rect x="66" y="104" width="68" height="46" rx="10" fill="${dark}"/><path d="M66 118h68" stroke="${light}" stroke-width="5"/><path d="M100 118v10" stroke="#f2cf63" stroke-width="6" stroke-linecap="round"/><path d="M66 84c2-12 8-19 18-23" fill="none" stroke="${light}" stroke-width="7" stroke-linecap="round"/>`,
  // Both strap halves run 8 units under the case, which covers y 60 to 140. The dark face and
  // white hands are the same for any ink.
  watch: ({ main, light, dark }) => `
    <path d="M80 28h40l6 40H74zM74 132h52l-6 40H80z" fill="${main}"/><path d="M84 36h32M84 164h32" stroke="${dark}" stroke-width="4"/><rect x="60" y="60" width="80" height="80" rx="24" fill="${dark}"/><rect x="69" y="69" width="62" height="62" rx="17" fill="#262038"/>
    <path d="M100 82v20l13 9" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/><circle cx="84" cy="118" r="4" fill="${light}"/><rect x="139" y="92" width="7" height="16" rx="3" fill="${dark}"/>`,
  // The right lens is the left one moved by 72 (30 to 102, 39 to 111), for frame and glass alike.
  glasses: ({ main, light, dark }) => `
    <path d="M30 92c0-16 12-20 34-20s34 4 34 20c0 24-14 38-34 38s-34-14-34-38zM102 92c0-16 12-20 34-20s34 4 34 20c0 24-14 38-34 38s-34-14-34-38z" fill="${dark}"/><path d="M39 92c0-9 8-12 25-12s25 3 25 12c0 18-10 29-25 29S39 110 39 92zM111 92c0-9 8-12 25-12s25 3 25 12c0 18-10 29-25 29s-25-11-25-29z" fill="${main}"/>
    <path d="M94 88c4-4 8-4 12 0" fill="none" stroke="${dark}" stroke-width="8"/><path d="M48 102l14-16M120 102l14-16" stroke="${light}" stroke-width="7" stroke-linecap="round"/>`,
} satisfies Record<string, Drawing>;
