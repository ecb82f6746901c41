/*
 * Holds drawings of electronics, tools and stationery, each a function from a set of shades to SVG
 * markup for a 200 by 200 square. The markup has no outer `svg` element, so the caller has to
 * supply one. Parts are listed from back to front, and many run a few units under their neighbour
 * so that no gap shows at the joint. Materials such as metal have fixed colours, while the ink
 * colours the rest.
 */
import type { Drawing } from './ink';

/**
 * The keys are subject names, so renaming one changes which names are accepted. `satisfies` keeps
 * them exact; a plain `Record<string, Drawing>` annotation would widen them to any string.
 */
export const things = {
  // The dark copy lies 4 units right and 2 down, so it shows as the case's edge. Everything sits
  // in one group and tilts together.
  phoneCase: ({ main, light, dark }) => `
    <g transform="rotate(8 100 100)"><rect x="62" y="28" width="80" height="146" rx="18" fill="${dark}"/><rect x="58" y="26" width="80" height="146" rx="18" fill="${main}"/><rect x="66" y="34" width="36" height="38" rx="11" fill="${dark}"/><circle cx="77" cy="46" r="7" fill="#262038"/><circle cx="91" cy="60" r="7" fill="#262038"/><circle cx="91" cy="45" r="4" fill="#fff5cf"/><path d="M70 92v56" stroke="${light}" stroke-width="7" stroke-linecap="round"/></g>`,
  // The cups start at y 100 and are painted after the band, hiding its ends at 116. Left and right
  // mirror each other around x 100.
  headphones: ({ main, light, dark }) => `
    <path d="M44 116V98c0-34 24-58 56-58s56 24 56 58v18" fill="none" stroke="${dark}" stroke-width="13" stroke-linecap="round"/><path d="M56 84c6-18 22-30 44-30" fill="none" stroke="${light}" stroke-width="5" stroke-linecap="round"/><rect x="32" y="100" width="36" height="58" rx="16" fill="${main}"/><rect x="132" y="100" width="36" height="58" rx="16" fill="${main}"/><rect x="60" y="104" width="14" height="50" rx="7" fill="#3b3546"/><rect x="126" y="104" width="14" height="50" rx="7" fill="#3b3546"/>`,
  // The buds come after the case, so their stems, which reach y 92, pass in front of its top at
  // 88. The right bud mirrors the left as 200 - x, with the angle's sign reversed; change both
  // together.
  earbuds: ({ main, light, dark }) => `
    <rect x="44" y="88" width="112" height="76" rx="30" fill="${dark}"/><path d="M44 118h112v16c0 18-12 30-30 30H74c-18 0-30-12-30-30z" fill="${main}"/><circle cx="100" cy="134" r="5" fill="#fff"/><path d="M58 130c1 10 5 16 13 19" fill="none" stroke="${light}" stroke-width="6" stroke-linecap="round"/>
    <g transform="rotate(-16 70 60)"><rect x="66" y="44" width="15" height="48" rx="7" fill="#e9e6f0"/><path d="M58 30h14c10 0 16 6 16 15s-6 15-16 15H58c-8 0-12-7-12-15s4-15 12-15z" fill="#fff"/><path d="M50 36c-4 5-4 13 0 18" fill="none" stroke="#8d93a3" stroke-width="6" stroke-linecap="round"/></g>
    <g transform="rotate(16 130 60)"><rect x="119" y="44" width="15" height="48" rx="7" fill="#e9e6f0"/><path d="M142 30h-14c-10 0-16 6-16 15s6 15 16 15h14c8 0 12-7 12-15s-4-15-12-15z" fill="#fff"/><path d="M150 36c4 5 4 13 0 18" fill="none" stroke="#8d93a3" stroke-width="6" stroke-linecap="round"/></g>`,
  // The cord comes first so that the body and the small connector cover its two ends. The prongs
  // run 2 units under the body, to y 46.
  charger: ({ main, light, dark }) => `
    <path d="M100 118c0 34-44 18-44 44" fill="none" stroke="${dark}" stroke-width="8" stroke-linecap="round"/><path d="M84 26h8v20h-8zM108 26h8v20h-8z" fill="#b9bfcc"/><rect x="62" y="44" width="76" height="74" rx="16" fill="${main}"/><path d="M106 60l-18 24h12l-5 18 18-24h-12z" fill="#fff"/><path d="M74 62v30" stroke="${light}" stroke-width="6" stroke-linecap="round"/><path d="M48 158h16v12H48z" fill="#b9bfcc"/>`,
  // The cord is one open curve, and `fill="none"` keeps its loops from being filled in.
  cable: ({ main, light, dark }) => `
    <path d="M64 92c-20 20-14 60 24 62 44 2 72-44 46-70-20-20-56-6-52 20 4 22 34 20 38 4" fill="none" stroke="${main}" stroke-width="11" stroke-linecap="round"/><path d="M76 142c6 5 12 6 20 5" fill="none" stroke="${light}" stroke-width="4" stroke-linecap="round"/><g transform="rotate(38 62 70)"><rect x="50" y="58" width="24" height="34" rx="6" fill="${dark}"/><rect x="54" y="42" width="16" height="18" rx="3" fill="#b9bfcc"/></g>`,
  // Four dots stand 13 apart, from x 80 to 119. The first three are light and the last is dark,
  // like a charge level.
  powerbank: ({ main, light, dark }) => `
    <g transform="rotate(-10 100 100)"><rect x="58" y="36" width="88" height="132" rx="18" fill="${dark}"/><rect x="54" y="34" width="88" height="132" rx="18" fill="${main}"/><path d="M104 70l-22 32h16l-6 24 22-32H98z" fill="#fff"/><g fill="${light}"><circle cx="80" cy="148" r="4"/><circle cx="93" cy="148" r="4"/><circle cx="106" cy="148" r="4"/></g><circle cx="119" cy="148" r="4" fill="${dark}"/><path d="M66 56v34" stroke="${light}" stroke-width="6" stroke-linecap="round"/></g>`,
  // Rings in each cone go from large to small (radius 34, 24, 10), since a larger one painted
  // later would hide the rest.
  speaker: ({ main, light, dark }) => `
    <rect x="50" y="32" width="100" height="136" rx="26" fill="${main}"/><circle cx="100" cy="118" r="34" fill="${dark}"/><circle cx="100" cy="118" r="24" fill="#3b3546"/><circle cx="100" cy="118" r="10" fill="${light}"/><circle cx="100" cy="62" r="16" fill="${dark}"/><circle cx="100" cy="62" r="9" fill="#3b3546"/><path d="M62 62v34" stroke="${light}" stroke-width="6" stroke-linecap="round"/>`,
  // The curved seam runs from x 58 to 142, the full width of the body, and the wheel is painted
  // over the upright seam.
  mouse: ({ main, light, dark }) => `
    <path d="M100 44c0-14 10-18 24-18" fill="none" stroke="${dark}" stroke-width="6" stroke-linecap="round"/><rect x="58" y="44" width="84" height="120" rx="42" fill="${main}"/><path d="M58 92c28 10 56 10 84 0M100 44v52" fill="none" stroke="${dark}" stroke-width="5"/><rect x="94" y="60" width="12" height="24" rx="6" fill="${dark}"/><path d="M70 108c1 16 6 26 14 33" fill="none" stroke="${light}" stroke-width="7" stroke-linecap="round"/>`,
  // The slice keeps seven of the eight positions, so both rows end at 142 + 14 = 156. That is also
  // where the last key of the bottom row ends, 130 + 26.
  keyboard: ({ main, light, dark }) => `
    <rect x="22" y="66" width="156" height="76" rx="14" fill="${dark}"/><rect x="22" y="60" width="156" height="74" rx="14" fill="${main}"/>${[
      74, 92,
    ]
      .map((y) =>
        [34, 52, 70, 88, 106, 124, 142, 154]
          .slice(0, 7)
          .map((x) => `<rect x="${x}" y="${y}" width="14" height="13" rx="4" fill="#fff"/>`)
          .join(''),
      )
      .join('')}
    <rect x="34" y="110" width="26" height="13" rx="4" fill="${light}"/><rect x="64" y="110" width="62" height="13" rx="4" fill="#fff"/><rect x="130" y="110" width="26" height="13" rx="4" fill="${light}"/>`,
  // Only the screen takes the product's colour; the frame is fixed. The hills fill the screen's
  // width, 54 to 146, and their lower corners curve by 5 like the screen's own.
  tablet: ({ main, light, dark }) => `
    <rect x="46" y="28" width="108" height="146" rx="14" fill="#2c263d"/><rect x="54" y="40" width="92" height="120" rx="5" fill="${main}"/><path d="M54 124l30-32 24 24 16-14 22 22v31c0 3-2 5-5 5H59c-3 0-5-2-5-5z" fill="${dark}"/><circle cx="122" cy="66" r="11" fill="${light}"/>`,
  // The glass narrows to x 75 to 125 at y 134, exactly where the grey base begins. The base then
  // steps down in width: 50, 44, 28.
  bulb: ({ main, light, dark }) => `
    <path d="M100 30c30 0 50 20 50 48 0 20-12 30-20 42-4 6-5 10-5 14H75c0-4-1-8-5-14-8-12-20-22-20-42 0-28 20-48 50-48z" fill="${main}"/><path d="M66 78c0-16 10-28 26-31" fill="none" stroke="${light}" stroke-width="9" stroke-linecap="round"/><path d="M84 132V98l16 10 16-10v34" fill="none" stroke="${dark}" stroke-width="5"/><path d="M75 134h50v10H75zM78 148h44v9H78zM86 161h28v8H86z" fill="#8d93a3"/>`,
  // Drawn upright and turned as a whole, which keeps the coordinates simple. The head reaches y 72
  // and covers the top of the handle, which starts at 66.
  hammer: ({ main, light, dark }) => `
    <g transform="rotate(38 100 100)"><rect x="90" y="66" width="20" height="108" rx="9" fill="${main}"/><path d="M95 82v78" stroke="${light}" stroke-width="5" stroke-linecap="round"/><path d="M60 34h62c14 0 24 8 28 22h-36v16H60c-5 0-8-3-8-8V42c0-5 3-8 8-8z" fill="#8d93a3"/><path d="M52 58h62v14H60c-5 0-8-3-8-8z" fill="#6f7585"/><path d="M90 104h20v10H90z" fill="${dark}"/></g>`,
  // Painted from the tip backwards: the chuck hides the bit's first 4 units (150 to 154), and the
  // body hides the chuck's (128 to 132).
  drill: ({ main, light, dark }) => `
    <path d="M150 70h30M150 76h24" stroke="#8d93a3" stroke-width="6" stroke-linecap="round"/><path d="M128 58h18l8 8v14l-8 8h-18z" fill="#6f7585"/><path d="M40 54h82c6 0 10 4 10 10v20c0 6-4 10-10 10H92l-8 40H52l6-40H40c-8 0-12-5-12-12V66c0-7 4-12 12-12z" fill="${main}"/><path d="M44 134h48c5 0 8 3 8 8v14c0 5-3 8-8 8H44c-5 0-8-3-8-8v-14c0-5 3-8 8-8z" fill="${dark}"/><path d="M92 94h14l-4 14H88z" fill="#3b3546"/><path d="M44 66h36" stroke="${light}" stroke-width="7" stroke-linecap="round"/>`,
  // The shaft starts at y 96 under a handle that ends at 100. At the tip it widens from 8 units to
  // 16.
  screwdriver: ({ main, light, dark }) => `
    <g transform="rotate(42 100 100)"><path d="M96 96h8v62l4 12H92l4-12z" fill="#8d93a3"/><rect x="82" y="22" width="36" height="78" rx="16" fill="${main}"/><path d="M92 34v52M108 34v52" stroke="${dark}" stroke-width="5" stroke-linecap="round"/><path d="M100 32v20" stroke="${light}" stroke-width="5" stroke-linecap="round"/></g>`,
  // The head is one outline with a notch between x 72 and 128 for the open jaw. It is painted
  // last, over the top of the handle.
  wrench: ({ main, light, dark }) => `
    <g transform="rotate(40 100 100)"><path d="M88 76h24v86c0 7-5 12-12 12s-12-5-12-12z" fill="${main}"/><path d="M72 26c-14 8-20 22-16 36 4 13 18 22 44 22s40-9 44-22c4-14-2-28-16-36v28l-14 8h-28l-14-8z" fill="${dark}"/><path d="M96 92v62" stroke="${light}" stroke-width="5" stroke-linecap="round"/></g>`,
  // The rim's radius of 52 is half the tin's width of 104, so they meet at the sides. The drip has
  // to follow the coloured band, because it runs down over it to about y 114.
  paint: ({ main, light, dark }) => `
    <path d="M50 70C50 20 150 20 150 70" fill="none" stroke="#a9afbd" stroke-width="6"/><path d="M48 70h104v78c0 9-24 16-52 16s-52-7-52-16z" fill="#dfe3ec"/><path d="M48 92h104v40H48z" fill="${main}"/><ellipse cx="100" cy="70" rx="52" ry="15" fill="#a9afbd"/><ellipse cx="100" cy="70" rx="43" ry="10" fill="${main}"/><path d="M130 76c2 0 12-2 14-4v36c0 8-14 8-14 0z" fill="${dark}"/><path d="M60 102v20" stroke="${light}" stroke-width="7" stroke-linecap="round"/>`,
  // The wire ends at 104,124, which is 4 units inside the handle and on its centre line. Move the
  // handle and that end together.
  roller: ({ main, light, dark }) => `
    <path d="M150 58h16v34l-62 14v18" fill="none" stroke="#8d93a3" stroke-width="8" stroke-linejoin="round"/><rect x="30" y="38" width="120" height="42" rx="14" fill="${main}"/><path d="M44 50h50" stroke="${light}" stroke-width="7" stroke-linecap="round"/><rect x="92" y="120" width="24" height="50" rx="10" fill="${dark}"/>`,
  // The yellow strip is painted before the case, which hides it up to x 142, so it seems to come
  // out from inside.
  tape: ({ main, light, dark }) => `
    <path d="M130 132h44v12h-8v-4h-36z" fill="#f2cf63"/><rect x="38" y="46" width="104" height="104" rx="30" fill="${main}"/><circle cx="90" cy="98" r="34" fill="${dark}"/><circle cx="90" cy="98" r="22" fill="#fff"/><path d="M52 82c2-10 8-17 17-21" fill="none" stroke="${light}" stroke-width="7" stroke-linecap="round"/><path d="M148 132v6M158 132v6" stroke="#7a6421" stroke-width="3"/>`,
  // Six binding marks stand 20 apart from y 46 to 146. Each runs from x 46 to 64, across the
  // cover's left edge at 54.
  notebook: ({ main, light, dark, pale }) => `
    <rect x="58" y="32" width="96" height="136" rx="10" fill="${dark}"/><rect x="54" y="30" width="96" height="134" rx="10" fill="${main}"/><rect x="78" y="54" width="56" height="34" rx="6" fill="${pale}"/><path d="M86 66h40M86 76h26" stroke="${dark}" stroke-width="4" stroke-linecap="round"/>${[46, 66, 86, 106, 126, 146].map((y) => `<path d="M46 ${y}h18" stroke="#8d93a3" stroke-width="6" stroke-linecap="round"/>`).join('')}<path d="M78 108v40" stroke="${light}" stroke-width="6" stroke-linecap="round"/>`,
  // The three pencils keep their own colours and only the cup uses the ink. They reach y 80, 2
  // units below the cup's rim at 78, so the cup must be painted after them.
  pencils: ({ main, light, dark }) => `
    <path d="M70 78V44l10-16 10 16v34zM94 78V36l10-16 10 16v42zM118 78V50l10-16 10 16v28z" fill="#f5d9b0"/><path d="M70 46h20v34H70z" fill="#e0654e"/><path d="M94 40h20v40H94z" fill="#3f9bd1"/><path d="M118 54h20v26h-20z" fill="#5fa35a"/><path d="M76 34l4-6 4 6zM100 26l4-6 4 6zM124 40l4-6 4 6z" fill="#3b3546"/>
    <path d="M54 78h96v74c0 8-6 14-14 14H68c-8 0-14-6-14-14z" fill="${main}"/><path d="M54 78h96v12H54z" fill="${dark}"/><path d="M68 104v40" stroke="${light}" stroke-width="8" stroke-linecap="round"/>`,
  // The blades mirror each other around x 100, and the screw is painted over both where they
  // cross. The handles are strokes without a fill, so the background shows through the holes.
  scissors: ({ main, dark }) => `
    <path d="M82 116L128 28c6 4 6 12 2 20l-34 76z" fill="#b9bfcc"/><path d="M118 116L72 28c-6 4-6 12-2 20l34 76z" fill="#d5dae4"/><circle cx="100" cy="96" r="5" fill="#6f7585"/><circle cx="72" cy="140" r="21" fill="none" stroke="${main}" stroke-width="13"/><circle cx="128" cy="140" r="21" fill="none" stroke="${dark}" stroke-width="13"/>`,
  // Three rows of three keys, the column at x 114 in the light shade. The keys end at 114 + 20 =
  // 134, level with the display's right edge.
  calculator: ({ main, light, dark }) => `
    <rect x="54" y="32" width="96" height="138" rx="14" fill="${dark}"/><rect x="50" y="28" width="96" height="138" rx="14" fill="${main}"/><rect x="62" y="42" width="72" height="28" rx="6" fill="#d8ead2"/><path d="M112 56h14" stroke="#3b3546" stroke-width="6"/>${[84, 106, 128].map((y) => [62, 88, 114].map((x) => `<rect x="${x}" y="${y}" width="20" height="16" rx="5" fill="${x === 114 ? light : '#fff'}"/>`).join('')).join('')}`,
} satisfies Record<string, Drawing>;
