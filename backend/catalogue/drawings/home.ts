import type { Drawing } from './ink';

export const home = {
  mug: ({ main, light, dark }) => `
    <path d="M136 84h12c12 0 18 8 18 20s-6 22-20 22h-12" fill="none" stroke="${dark}" stroke-width="11"/><path d="M46 64h94v66c0 16-10 26-24 26H70c-14 0-24-10-24-26z" fill="${main}"/><ellipse cx="93" cy="65" rx="47" ry="10" fill="${dark}"/><ellipse cx="93" cy="67" rx="39" ry="7" fill="#5b3a29"/>
    <path d="M60 90v32" stroke="${light}" stroke-width="8" stroke-linecap="round"/><path d="M82 46c-6-7 6-11 0-18M104 46c-6-7 6-11 0-18" fill="none" stroke="#cfc8db" stroke-width="5" stroke-linecap="round"/>`,
  pan: ({ main, light, dark }) => `
    <path d="M128 122l40 34" stroke="#4b3a33" stroke-width="15" stroke-linecap="round"/><circle cx="86" cy="90" r="58" fill="${dark}"/><circle cx="86" cy="86" r="56" fill="${main}"/><circle cx="86" cy="86" r="43" fill="#3b3546"/>
    <path d="M62 84c0-14 12-22 26-20s24 10 20 26-18 20-30 16-16-10-16-22z" fill="#fffaf0"/><circle cx="86" cy="86" r="11" fill="#f6b93b"/><path d="M42 66c6-13 16-21 29-25" fill="none" stroke="${light}" stroke-width="5" stroke-linecap="round"/>`,
  pot: ({ main, light, dark }) => `
    <path d="M34 88h132v10H34z" fill="${dark}"/><path d="M44 86h112v54c0 12-8 20-20 20H64c-12 0-20-8-20-20z" fill="${main}"/><path d="M30 98h14v16H38c-5 0-8-3-8-8zM170 98h-14v16h6c5 0 8-3 8-8z" fill="${dark}"/>
    <path d="M46 80c4-20 24-30 54-30s50 10 54 30z" fill="${light}"/><path d="M38 78h124v10H38z" fill="${dark}"/><circle cx="100" cy="44" r="9" fill="${dark}"/><path d="M60 106v30" stroke="${light}" stroke-width="8" stroke-linecap="round"/>`,
  plates: ({ main, light, pale, dark }) => `
    <ellipse cx="100" cy="134" rx="72" ry="22" fill="${dark}"/><ellipse cx="100" cy="124" rx="72" ry="22" fill="${main}"/><ellipse cx="100" cy="112" rx="72" ry="22" fill="${dark}"/><ellipse cx="100" cy="102" rx="72" ry="22" fill="${light}"/><ellipse cx="100" cy="90" rx="72" ry="22" fill="${main}"/><ellipse cx="100" cy="84" rx="72" ry="22" fill="${pale}"/><ellipse cx="100" cy="84" rx="46" ry="13" fill="none" stroke="${main}" stroke-width="4"/>`,
  lamp: ({ main, light, dark }) => `
    <path d="M94 106h12v44H94z" fill="#8a7a6d"/><path d="M66 160c0-8 14-12 34-12s34 4 34 12z" fill="${dark}"/><path d="M76 34h48l28 74H48z" fill="${main}"/><path d="M124 34l28 74h-28l-16-74z" fill="${dark}" opacity=".45"/><path d="M78 50l-14 42" stroke="${light}" stroke-width="8" stroke-linecap="round"/><path d="M48 108h104l6 12H42z" fill="#ffeaa8" opacity=".8"/>`,
  cushion: ({ main, light, dark }) => `
    <path d="M44 48c20 8 92 8 112 0 8-2 12 4 10 10-8 24-8 60 0 86 2 6-2 12-10 10-20-8-92-8-112 0-8 2-12-4-10-10 8-26 8-62 0-86-2-6 2-12 10-10z" fill="${main}"/>
    <path d="M62 72l76 58M138 72l-76 58" stroke="${dark}" stroke-width="5" stroke-linecap="round"/><circle cx="100" cy="101" r="9" fill="${dark}"/><path d="M58 64c10 3 20 4 30 4" fill="none" stroke="${light}" stroke-width="7" stroke-linecap="round"/>`,
  towels: ({ main, light, pale, dark }) => `
    <rect x="36" y="124" width="128" height="34" rx="14" fill="${dark}"/><rect x="36" y="88" width="128" height="34" rx="14" fill="${main}"/><rect x="36" y="52" width="128" height="34" rx="14" fill="${light}"/>
    <path d="M50 62h26M50 98h26M50 134h26" stroke="${pale}" stroke-width="6" stroke-linecap="round"/><path d="M136 52v34M136 88v34M136 124v34" stroke="${pale}" stroke-width="7"/>`,
  candle: ({ main, light, pale, dark }) => `
    <path d="M100 30c10 12 12 18 12 24a12 12 0 0 1-24 0c0-6 2-12 12-24z" fill="#f9a825"/><path d="M100 42c5 6 6 9 6 12a6 6 0 0 1-12 0c0-3 1-6 6-12z" fill="#fff3c4"/><path d="M100 62v18" stroke="#5b4a42" stroke-width="5"/>
    <path d="M52 84h96v62c0 9-6 14-14 14H66c-8 0-14-5-14-14z" fill="${main}"/><ellipse cx="100" cy="84" rx="48" ry="11" fill="${pale}"/><rect x="70" y="108" width="60" height="32" rx="8" fill="${pale}"/><path d="M80 124h40" stroke="${dark}" stroke-width="5" stroke-linecap="round"/><path d="M60 104v36" stroke="${light}" stroke-width="6" stroke-linecap="round"/>`,
  board: ({ main, light, dark }) => `
    <rect x="44" y="44" width="82" height="120" rx="16" fill="${dark}"/><rect x="44" y="40" width="82" height="120" rx="16" fill="${main}"/><circle cx="85" cy="58" r="7" fill="${dark}"/><path d="M58 82c20 8 36-6 54 0M58 104c20 8 36-6 54 0M58 128c20 8 36-6 54 0" fill="none" stroke="${light}" stroke-width="5" stroke-linecap="round"/>
    <path d="M142 34c14 12 18 44 14 70h-16V36c0-2 1-3 2-2z" fill="#d5dae4"/><rect x="139" y="104" width="18" height="54" rx="8" fill="#4b3a33"/>`,
  broom: ({ main, light, dark }) => `
    <path d="M128 28L92 104" stroke="#c39a6b" stroke-width="10" stroke-linecap="round"/><path d="M74 98l34 16-4 14-42-20z" fill="${dark}"/><path d="M60 106l46 22c-2 16-8 30-18 42L36 146c12-8 20-22 24-40z" fill="${main}"/><path d="M70 116l-18 34M84 122l-16 34M96 128l-14 36" stroke="${light}" stroke-width="4" stroke-linecap="round"/>`,
  plant: ({ main, light, dark }) => `
    <g fill="#4f9450"><path d="M100 108C92 70 66 54 42 58c2 28 24 48 58 50zM100 108c8-38 34-54 58-50-2 28-24 48-58 50z"/></g><path d="M100 110C84 78 86 48 100 30c14 18 16 48 0 80z" fill="#6db36a"/><path d="M100 46v62M58 68c16 8 30 22 40 38M142 68c-16 8-30 22-40 38" fill="none" stroke="#3d7a40" stroke-width="4" stroke-linecap="round"/>
    <path d="M62 108h76l-8 50c-1 6-4 8-9 8H79c-5 0-8-2-9-8z" fill="${main}"/><path d="M58 102h84v16H58z" fill="${dark}"/><path d="M76 126l4 26" stroke="${light}" stroke-width="7" stroke-linecap="round"/>`,
  bouquet: ({ main, light, dark }) => `
    <path d="M72 92h56l-18 76H90z" fill="#f3e6cf"/><path d="M100 100l28-8-18 76h-8z" fill="#e2cfae"/><g fill="#5fa35a"><circle cx="58" cy="78" r="16"/><circle cx="142" cy="78" r="16"/><circle cx="100" cy="96" r="18"/></g>
    ${[
      [76, 70],
      [124, 70],
      [100, 46],
      [100, 84],
    ]
      .map(
        ([x, y]) =>
          `<g transform="translate(${x} ${y})"><g fill="${main}"><circle cx="0" cy="-12" r="11"/><circle cx="12" cy="-3" r="11"/><circle cx="7" cy="11" r="11"/><circle cx="-7" cy="11" r="11"/><circle cx="-12" cy="-3" r="11"/></g><circle r="9" fill="${light}"/><circle r="4.5" fill="#f9d262"/></g>`,
      )
      .join('')}
    <path d="M80 122h42l-3 12H83z" fill="${dark}"/>`,
  rose: ({ main, light, dark }) => `
    <path d="M100 96c2 26 0 48-6 74" fill="none" stroke="#4f9450" stroke-width="8" stroke-linecap="round"/><path d="M98 134c14-20 34-22 46-16-6 16-24 24-46 16zM97 146c-14-18-32-18-42-12 6 14 22 20 42 12z" fill="#5fa35a"/>
    <path d="M58 66c0-22 18-38 42-38s42 16 42 38c0 26-20 44-42 44S58 92 58 66z" fill="${main}"/><path d="M58 64c20-4 34 14 42 46-24 0-42-20-42-46zM142 64c-20-4-34 14-42 46 24 0 42-20 42-46z" fill="${dark}"/><path d="M82 56c4-14 32-14 36 0 2 14-14 18-18 8" fill="none" stroke="${light}" stroke-width="7" stroke-linecap="round"/>`,
  sunflower: ({ main, dark }) => `
    <path d="M100 110v58" stroke="#4f9450" stroke-width="9" stroke-linecap="round"/><path d="M100 146c12-18 32-20 44-14-4 14-22 22-44 14z" fill="#5fa35a"/>
    ${Array.from({ length: 12 }, (_, at) => `<ellipse cx="100" cy="38" rx="12" ry="22" fill="${at % 2 ? dark : main}" transform="rotate(${at * 30} 100 78)"/>`).join('')}<circle cx="100" cy="78" r="26" fill="#6b4426"/><circle cx="100" cy="78" r="16" fill="#8a5a34"/>`,
  gift: ({ main, light, dark }) => `
    <rect x="44" y="84" width="112" height="76" rx="8" fill="${main}"/><rect x="36" y="66" width="128" height="28" rx="7" fill="${light}"/><path d="M88 66h24v94H88z" fill="${dark}"/><path d="M100 66C84 34 52 34 56 54c2 10 24 13 44 12 20 1 42-2 44-12 4-20-28-20-44 12z" fill="none" stroke="${dark}" stroke-width="10" stroke-linejoin="round"/>`,
  balloons: ({ main, light, dark }) => `
    <path d="M70 104c4 26 20 40 30 66M130 100c-4 28-20 44-30 70M100 84v86" fill="none" stroke="#a79fb5" stroke-width="3"/><ellipse cx="66" cy="74" rx="28" ry="34" fill="${dark}"/><ellipse cx="134" cy="72" rx="28" ry="34" fill="${light}"/><ellipse cx="100" cy="58" rx="30" ry="36" fill="${main}"/><path d="M84 46c3-8 8-12 14-13" fill="none" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".7"/>`,
} satisfies Record<string, Drawing>;
