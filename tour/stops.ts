import { readdirSync, readFileSync } from 'node:fs';

import { type Visitor, VISITS } from './visits';

/** One page, as one person sees it. */
export type Stop = {
  /** As its file names it: "/orders/[id]". */
  page: string;
  who: Visitor;
  /** The tabs are changed there, in place of using the page. */
  tabs?: true;
};

const ROUTES = 'src/app';
const HOMES = { guest: '/', customer: '/', vendor: '/vendor', courier: '/courier', admin: '/admin' };
const AREAS = ['vendor', 'courier', 'admin'] as const;

/** Every page of the app and of the gallery, and a round of everybody's tabs. */
export function allStops(): Stop[] {
  const pages = routes().flatMap((page) => (VISITS[page]?.as ?? [ownerOf(page)]).map((who) => ({ page, who })));
  const rounds = Object.entries(HOMES).map(([who, page]): Stop => ({
    page,
    who: who as Visitor,
    tabs: true,
  }));
  const gallery = sections().map((name): Stop => ({ page: `/gallery?section=${name}`, who: 'guest' }));
  // The last pages are the stores', which take the least: no process ends long after the others.
  return [...gallery, ...rounds, ...pages];
}

/** `wanted` is a page, or with a "*" at its end all that begin so, or a person, or "tabs". */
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
