import { readdirSync, readFileSync } from 'node:fs';

import { type Visitor, VISITS } from './visits';

/** A page and the person who visits it. */
export type Stop = {
  /** The route of its file, such as "/orders/[id]". */
  page: string;
  who: Visitor;
  /** Set when the tabs are pressed instead of the page's controls. */
  tabs?: true;
};

const ROUTES = 'src/app';
const HOMES = { guest: '/', customer: '/', vendor: '/vendor', courier: '/courier', admin: '/admin' };
const AREAS = ['vendor', 'courier', 'admin'] as const;

/** All pages of the app, all sections of the gallery, and the tabs of each role. */
export function allStops(): Stop[] {
  const pages = routes().flatMap((page) => (VISITS[page]?.as ?? [ownerOf(page)]).map((who) => ({ page, who })));
  const rounds = Object.entries(HOMES).map(([who, page]): Stop => ({
    page,
    who: who as Visitor,
    tabs: true,
  }));
  const gallery = sections().map((name): Stop => ({ page: `/gallery?section=${name}`, who: 'guest' }));
  // The stores' pages come last because they are the fastest, so that all processes end at about the same time.
  return [...gallery, ...rounds, ...pages];
}

/** `wanted` is a page, a beginning with a "*", a person, or "tabs". */
export const isWanted = ({ page, who, tabs }: Stop, wanted: string) =>
  wanted === who ||
  (tabs ? wanted === 'tabs' : wanted.endsWith('*') ? page.startsWith(wanted.slice(0, -1)) : page === wanted);

export const titleOf = ({ page, who, tabs }: Stop) => `${tabs ? 'tabs' : page} as ${who}`;

const ownerOf = (page: string) => AREAS.find((area) => page.split('/')[1] === area) ?? 'customer';

const routes = () =>
  readdirSync(ROUTES, { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!_layout|^gallery|\.web)\.tsx$/.test(file))
    .toSorted()
    .map((file) => `/${file}`.replaceAll(/\/\(\w+\)|(\/index)?\.tsx$/g, '') || '/');

const sections = () =>
  [...readFileSync('src/gallery/sections.ts', 'utf8').matchAll(/^ {2}'?([\w-]+)'?: /gm)].map(([, name]) => name!);
