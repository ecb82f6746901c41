import type { Drawing } from './ink';

const leaf = (x: number, y: number, turn: number, size = 1) =>
  `<path transform="translate(${x} ${y}) rotate(${turn}) scale(${size})" d="M0 0C4-18 22-24 38-20 36-4 20 8 0 0z" fill="#5fa35a"/>`;

export const food = {
  loaf: ({ main, light, pale, dark }) => `
    <path d="M36 92c0-28 27-42 64-42s64 14 64 42c0 11-5 17-11 20v32c0 7-5 12-12 12H59c-7 0-12-5-12-12v-32c-6-3-11-9-11-20z" fill="${dark}"/>
    <path d="M46 92c0-22 22-33 54-33s54 11 54 33c0 9-4 13-11 15v33c0 4-3 7-7 7H64c-4 0-7-3-7-7v-33c-7-2-11-6-11-15z" fill="${light}"/>
    <path d="M57 92c0-15 18-23 43-23s43 8 43 23" fill="none" stroke="${pale}" stroke-width="7" stroke-linecap="round"/>
    <g fill="${main}"><circle cx="82" cy="108" r="4"/><circle cx="112" cy="98" r="3"/><circle cx="120" cy="124" r="4"/><circle cx="88" cy="130" r="3"/></g>`,
  baguette: ({ main, light, dark }) => `
    <g transform="rotate(-38 100 100)"><rect x="22" y="76" width="156" height="50" rx="25" fill="${dark}"/><rect x="22" y="72" width="156" height="46" rx="23" fill="${main}"/>
    <g stroke="${light}" stroke-width="9" stroke-linecap="round"><path d="M52 86l14 18M82 86l14 18M112 86l14 18M142 86l10 14"/></g></g>`,
  croissant: ({ main, light, dark }) => `
    <path d="M32 130c-8-44 26-78 68-78s76 34 68 78c-2 12-17 12-21 1-6-19-23-29-47-29s-41 10-47 29c-4 11-19 11-21-1z" fill="${main}"/>
    <path d="M70 62c6-6 18-10 30-10s24 4 30 10l-14 42c-10-3-22-3-32 0z" fill="${light}"/>
    <path d="M70 62l14 42M130 62l-14 42M42 88l24 24M158 88l-24 24" fill="none" stroke="${dark}" stroke-width="6" stroke-linecap="round"/>`,
  buns: ({ main, light, dark }) => `
    <g fill="${dark}"><ellipse cx="66" cy="128" rx="36" ry="26"/><ellipse cx="134" cy="128" rx="36" ry="26"/></g>
    <g fill="${main}"><path d="M30 126c0-22 16-34 36-34s36 12 36 34-72 22-72 0zM98 126c0-22 16-34 36-34s36 12 36 34-72 22-72 0z"/></g>
    <path d="M62 92c0-24 17-38 38-38s38 14 38 38c0 24-76 24-76 0z" fill="${main}"/><path d="M62 92c0 24 76 24 76 0 0 12-10 24-38 24S62 104 62 92z" fill="${dark}"/>
    <g fill="none" stroke="${light}" stroke-width="7" stroke-linecap="round"><path d="M80 76c5-6 12-9 20-9M46 114c4-5 10-8 17-8M116 114c4-5 10-8 17-8"/></g>`,
  cake: ({ main, light, pale, dark }) => `
    <ellipse cx="100" cy="152" rx="74" ry="12" fill="#e9e4ef"/><path d="M42 92h116v50c0 8-26 14-58 14s-58-6-58-14z" fill="#f7e3c0"/>
    <path d="M42 112h116v12c0 5-26 9-58 9s-58-4-58-9z" fill="${dark}"/>
    <path d="M42 88c0-10 26-18 58-18s58 8 58 18v10c0 12-14 12-14 0 0 18-18 18-18 2 0 20-20 20-20 2 0 16-18 16-18 0 0 18-18 16-18-2 0 12-28 12-28-2z" fill="${main}"/>
    <ellipse cx="100" cy="86" rx="52" ry="12" fill="${light}"/><g fill="#e0455e"><circle cx="78" cy="80" r="9"/><circle cx="100" cy="76" r="9"/><circle cx="122" cy="80" r="9"/></g>
    <g fill="${pale}"><circle cx="75" cy="77" r="2.5"/><circle cx="97" cy="73" r="2.5"/><circle cx="119" cy="77" r="2.5"/></g>`,
  cupcake: ({ main, light, dark }) => `
    <path d="M56 108h88l-12 46c-1 4-4 6-8 6H76c-4 0-7-2-8-6z" fill="#d9a066"/><g stroke="#bd834a" stroke-width="5"><path d="M74 110l6 48M100 110v48M126 110l-6 48"/></g>
    <path d="M46 104c0-13 9-20 20-20-3-14 8-24 20-24 1-11 8-18 14-22 6 4 13 11 14 22 12 0 23 10 20 24 11 0 20 7 20 20 0 10-8 14-18 14H64c-10 0-18-4-18-14z" fill="${main}"/>
    <path d="M66 84c14 10 54 10 68 0M86 60c8 6 20 6 28 0" fill="none" stroke="${light}" stroke-width="7" stroke-linecap="round"/><circle cx="100" cy="36" r="10" fill="#d8344f"/><path d="M56 112h88" stroke="${dark}" stroke-width="5" stroke-linecap="round"/>`,
  cookie: ({ main, light, dark, deep }) => `
    <circle cx="100" cy="104" r="60" fill="${dark}"/><circle cx="100" cy="98" r="60" fill="${main}"/><path d="M56 76a50 50 0 0 1 34-26" fill="none" stroke="${light}" stroke-width="8" stroke-linecap="round"/>
    <g fill="${deep}"><circle cx="78" cy="86" r="9"/><circle cx="116" cy="70" r="8"/><circle cx="130" cy="106" r="9"/><circle cx="94" cy="122" r="8"/><circle cx="66" cy="116" r="6"/><circle cx="108" cy="98" r="5"/></g>`,
  donut: ({ main, light }) => `
    <circle cx="100" cy="104" r="60" fill="#d79a56"/><path d="M42 96c0-34 26-56 58-56s58 22 58 56c0 14-10 12-14 22s-14 4-20 12-18 0-24 8-16-4-24-8-16 0-20-12-14-8-14-22z" fill="${main}"/>
    <circle cx="100" cy="98" r="20" fill="#c98842"/><circle cx="100" cy="101" r="16" fill="#fbf4ea"/><path d="M58 80c6-14 18-23 32-26" fill="none" stroke="${light}" stroke-width="8" stroke-linecap="round"/>
    <g stroke-width="5" stroke-linecap="round"><path d="M118 62l6 6M136 98l-2 9" stroke="#fff3b0"/><path d="M132 78l8-3M80 124l7 4" stroke="#7fd1c7"/><path d="M66 104l1 8M112 126l8-4" stroke="#ffffff"/></g>`,
  empanada: ({ main, light, dark }) => `
    <path d="M28 124c2-42 34-70 72-70s70 28 72 70c0 10-7 14-16 14H44c-9 0-16-4-16-14z" fill="${main}"/>
    <path d="M32 128c4 8 12 4 16-2 4 8 14 8 18 0 4 8 14 8 18 0 4 8 14 8 18 0 4 8 14 8 18 0 4 8 14 8 18 0 4 6 12 10 16 2" fill="none" stroke="${dark}" stroke-width="8" stroke-linecap="round"/>
    <path d="M54 98c8-16 22-27 40-30" fill="none" stroke="${light}" stroke-width="9" stroke-linecap="round"/><g fill="${dark}"><circle cx="112" cy="88" r="4"/><circle cx="128" cy="102" r="3"/><circle cx="98" cy="106" r="3"/></g>`,
  apple: ({ main, light, dark }) => `
    <path d="M100 68c14-14 54-14 54 26 0 34-22 66-40 66-6 0-9-3-14-3s-8 3-14 3c-18 0-40-32-40-66 0-40 40-40 54-26z" fill="${main}"/>
    <path d="M134 72c14 6 18 20 16 34-4 26-20 50-36 54 24-18 36-56 20-88z" fill="${dark}" opacity=".6"/><path d="M62 96c0-12 6-19 15-21" fill="none" stroke="${light}" stroke-width="9" stroke-linecap="round"/>
    <path d="M100 70c0-14 3-24 10-32" fill="none" stroke="#7a5230" stroke-width="7" stroke-linecap="round"/>${leaf(106, 56, 8)}`,
  banana: ({ main, light, dark }) => `
    <path d="M44 58c2 52 40 88 96 82 10-1 16 6 12 13-6 11-28 15-46 13C54 160 22 112 30 62c1-8 14-12 14-4z" fill="${dark}"/>
    <path d="M48 52c8 48 44 76 100 66 9-2 15 5 12 12-6 12-26 18-46 17C62 144 28 102 34 54c1-7 13-9 14-2z" fill="${main}"/>
    <path d="M52 86c12 26 34 42 62 45" fill="none" stroke="${light}" stroke-width="8" stroke-linecap="round"/><path d="M34 56l4-18 9 2 1 16z" fill="#7a5230"/>`,
  avocado: ({ main, dark }) => `
    <path d="M100 34c22 0 28 22 34 44 5 18 22 28 22 50 0 24-24 40-56 40s-56-16-56-40c0-22 17-32 22-50 6-22 12-44 34-44z" fill="${dark}"/>
    <path d="M100 46c15 0 19 18 25 38 5 17 19 26 19 44 0 17-18 28-44 28s-44-11-44-28c0-18 14-27 19-44 6-20 10-38 25-38z" fill="#e6edb0"/>
    <path d="M100 58c8 0 11 12 16 30 4 15 16 24 16 40 0 10-13 17-32 17s-32-7-32-17c0-16 12-25 16-40 5-18 8-30 16-30z" fill="${main}" opacity=".35"/>
    <circle cx="100" cy="122" r="23" fill="#8a5a34"/><path d="M88 114c2-5 6-8 11-8" fill="none" stroke="#c08c5f" stroke-width="6" stroke-linecap="round"/>`,
  citrus: ({ main, light, pale, dark }) => `
    <circle cx="88" cy="96" r="52" fill="${main}"/><path d="M52 78c6-13 17-21 31-22" fill="none" stroke="${light}" stroke-width="9" stroke-linecap="round"/>${leaf(90, 46, -12, 0.9)}
    <circle cx="132" cy="124" r="38" fill="${dark}"/><circle cx="132" cy="124" r="33" fill="${pale}"/><circle cx="132" cy="124" r="28" fill="${main}"/>
    <path d="M132 96v56M104 124h56M112 104l40 40M152 104l-40 40" stroke="${pale}" stroke-width="4"/>`,
  tomato: ({ main, light, dark }) => `
    <ellipse cx="100" cy="108" rx="60" ry="52" fill="${main}"/><path d="M140 70c24 18 26 56 0 78 10-24 10-54 0-78z" fill="${dark}" opacity=".5"/><path d="M56 100c1-12 8-21 19-25" fill="none" stroke="${light}" stroke-width="9" stroke-linecap="round"/>
    <path d="M100 66l-28-8c10-2 16-4 22-4l4-14h8l2 13c8 0 14 2 24 6l-24 7 8 16-14-10-14 12z" fill="#4f9450"/>`,
  carrot: ({ main, light, dark }) => `
    <g transform="rotate(38 100 100)"><path d="M84 56c-4-14-14-22-26-24 12-4 26 2 34 12-2-12 2-22 10-28 4 8 4 18 0 28 8-10 22-14 34-10-12 2-22 10-28 22z" fill="#5fa35a"/>
    <path d="M70 66c0-12 14-18 30-18s30 6 30 18c0 34-18 104-30 104S70 100 70 66z" fill="${main}"/><path d="M122 54c16 22-10 116-22 116 10-30 22-80 22-116z" fill="${dark}" opacity=".6"/>
    <path d="M74 80h20M104 98h18M80 116h16" stroke="${light}" stroke-width="6" stroke-linecap="round"/></g>`,
  pineapple: ({ main, light, dark }) => `
    <path d="M100 70c-8-14-26-22-42-20 10-8 22-8 30-4-6-10-14-14-20-16 14-2 24 4 32 14 8-10 18-16 32-14-6 2-14 6-20 16 8-4 20-4 30 4-16-2-34 6-42 20z" fill="#4f9450"/>
    <rect x="58" y="66" width="84" height="102" rx="40" fill="${main}"/><path d="M66 90l68 56M60 116l52 48M92 68l50 42M134 90l-68 56M140 116l-52 48M108 68L58 110" stroke="${dark}" stroke-width="4"/>
    <g fill="${light}"><circle cx="84" cy="94" r="4"/><circle cx="116" cy="94" r="4"/><circle cx="100" cy="116" r="4"/><circle cx="76" cy="120" r="4"/><circle cx="124" cy="120" r="4"/><circle cx="100" cy="144" r="4"/></g>`,
  broccoli: ({ main, light, dark }) => `
    <path d="M84 108h32l6 50c0 6-44 6-44 0z" fill="#b9d68a"/><path d="M84 112L64 98M116 112l20-14" stroke="#b9d68a" stroke-width="14" stroke-linecap="round"/>
    <g fill="${dark}"><circle cx="62" cy="88" r="26"/><circle cx="138" cy="88" r="26"/><circle cx="100" cy="96" r="24"/></g><g fill="${main}"><circle cx="78" cy="66" r="26"/><circle cx="122" cy="66" r="26"/><circle cx="100" cy="80" r="26"/></g>
    <g fill="${light}"><circle cx="74" cy="58" r="6"/><circle cx="118" cy="56" r="6"/><circle cx="96" cy="72" r="6"/><circle cx="54" cy="82" r="5"/><circle cx="140" cy="80" r="5"/></g>`,
  eggs: ({ main, light, dark }) => `
    <g fill="#fff8ee"><ellipse cx="62" cy="92" rx="20" ry="27"/><ellipse cx="138" cy="92" rx="20" ry="27"/></g><ellipse cx="100" cy="88" rx="21" ry="29" fill="#f3dcc2"/><path d="M90 76c2-6 6-9 10-9" stroke="#ffffff" stroke-width="5" fill="none" stroke-linecap="round"/>
    <path d="M30 102c8-8 16 8 24 0s18 8 26 0 12 8 20 0 12 8 20 0 18 8 26 0 16 8 24 0l-8 44c-1 6-5 10-11 10H49c-6 0-10-4-11-10z" fill="${main}"/><path d="M38 132h124" stroke="${dark}" stroke-width="6"/><path d="M44 118h30" stroke="${light}" stroke-width="6" stroke-linecap="round"/>`,
  cheese: ({ main, light, dark }) => `
    <path d="M28 112l104-52c22 6 36 22 40 44v8z" fill="${light}"/><path d="M28 112h144v32c0 5-3 8-8 8H36c-5 0-8-3-8-8z" fill="${main}"/>
    <g fill="${dark}"><circle cx="64" cy="132" r="10"/><circle cx="112" cy="126" r="7"/><circle cx="146" cy="140" r="8"/><ellipse cx="124" cy="88" rx="13" ry="8"/></g>`,
  bowl: ({ main, light, dark }) => `
    <path d="M44 92c4-22 20-30 34-24 6-14 28-16 36-2 16-8 38 0 42 26z" fill="#f4e3b8"/><g fill="#e0654e"><circle cx="80" cy="82" r="9"/><circle cx="124" cy="80" r="8"/></g><g fill="#5fa35a"><circle cx="102" cy="74" r="9"/><circle cx="142" cy="86" r="6"/><circle cx="60" cy="86" r="6"/></g>
    <path d="M32 92h136c0 38-26 62-50 64H82c-24-2-50-26-50-64z" fill="${main}"/><path d="M32 92h136v8H32z" fill="${dark}"/><path d="M48 112c4 14 12 24 24 31" fill="none" stroke="${light}" stroke-width="8" stroke-linecap="round"/>`,
} satisfies Record<string, Drawing>;
