import { inkOf } from './catalogue/drawings/ink';
import type { Page } from './handler';

/** The colours of fur, eyes and wall; `look` shifts the pupils. */
const CATS = [
  { fur: '#e59a4b', eyes: '#5d9b57', wall: '#dce9f7', marks: 'tabby', look: 0 },
  { fur: '#8d96a5', eyes: '#e0a52e', wall: '#f7e3d4', marks: 'tabby', look: 5 },
  { fur: '#3d3a4a', eyes: '#e5c043', wall: '#e4f0de', marks: 'bib', look: -5 },
  { fur: '#f1e4d0', eyes: '#4d8fc4', wall: '#d9e0f2', marks: 'mask', look: 3 },
  { fur: '#c98b5e', eyes: '#6fa3a0', wall: '#f4ead0', marks: 'bib', look: -3 },
] as const;

/** Photos for the app's page about unknown addresses. `draw` selects the cat. */
export const pages: Page[] = [
  {
    pattern: '/cats',
    answer(request) {
      const { searchParams } = new URL(request.url);
      const cat = CATS[(Number(searchParams.get('draw')) || 0) % CATS.length]!;
      return new Response(drawn(cat, Number(searchParams.get('width')) || 480), {
        headers: { 'content-type': 'image/svg+xml' },
      });
    },
  },
];

function drawn({ fur, eyes, wall, marks, look }: (typeof CATS)[number], side: number) {
  const { main, light, pale, dark, deep } = inkOf(fur);
  const eye = (x: number) => `
    <ellipse cx="${x}" cy="104" rx="13" ry="14" fill="${eyes}"/><ellipse cx="${x + look}" cy="104" rx="5.5" ry="11" fill="#1c1824"/><circle cx="${x + look + 3}" cy="98" r="3" fill="#fff"/>`;
  const coat = {
    tabby: `<path d="M100 56v20M86 60l3 15M114 60l-3 15M44 112l18 3M46 126l17-2M156 112l-18 3M154 126l-17-2M60 172l16-6M140 172l-16-6" stroke="${dark}" stroke-width="6" stroke-linecap="round"/>`,
    bib: `<path d="M72 168c8 20 18 32 28 32s20-12 28-32c-16 8-40 8-56 0z" fill="#fff"/><path d="M100 80c8 14 26 24 26 40 0 14-12 22-26 22s-26-8-26-22c0-16 18-26 26-40z" fill="#fff"/>`,
    mask: `<path d="M100 82c26 0 42 14 42 32 0 20-18 32-42 32s-42-12-42-32c0-18 16-32 42-32z" fill="${deep}" opacity=".55"/>`,
  }[marks];

  return `<svg xmlns="http://www.w3.org/2000/svg" width="${side}" height="${side}" viewBox="0 0 200 200">
    <rect width="200" height="200" fill="${wall}"/><circle cx="100" cy="104" r="86" fill="#fff" opacity=".45"/>
    <path d="M46 200c0-34 22-54 54-54s54 20 54 54z" fill="${dark}"/>
    <path d="M48 92L44 38c0-6 5-8 10-5l34 22zM152 92l4-54c0-6-5-8-10-5l-34 22z" fill="${main}"/><path d="M56 78l-2-28 20 13zM144 78l2-28-20 13z" fill="#f0a9a4"/>
    <path d="M100 52c36 0 60 24 60 56 0 30-26 50-60 50s-60-20-60-50c0-32 24-56 60-56z" fill="${main}"/><path d="M58 82c8-12 18-18 30-21" fill="none" stroke="${light}" stroke-width="5" stroke-linecap="round"/>
    ${coat}${eye(74)}${eye(126)}
    <ellipse cx="88" cy="134" rx="14" ry="11" fill="${pale}"/><ellipse cx="112" cy="134" rx="14" ry="11" fill="${pale}"/><path d="M92 122h16l-8 9z" fill="#d9716c" stroke="#d9716c" stroke-width="3" stroke-linejoin="round"/>
    <path d="M100 131v6c0 5-6 7-11 4M100 137c0 5 6 7 11 4" fill="none" stroke="${deep}" stroke-width="3" stroke-linecap="round"/>
    <path d="M66 130l-34-5M66 137l-33 5M134 130l34-5M134 137l33 5" stroke="#fff" stroke-width="2.2" stroke-linecap="round"/><path d="M66 130l-34-5M66 137l-33 5M134 130l34-5M134 137l33 5" stroke="${deep}" stroke-width="1" stroke-linecap="round" opacity=".5"/>
  </svg>`;
}
