import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { PAGES } from '@/shell/pages';

const ROUTES = join(__dirname, '../app');
/** They draw no page of the app's own. */
const OTHERS = ['/category/[slug]', '/facebook-return', '/gallery'];

test('all pages have a route, and all routes a page', () => {
  const routes = readdirSync(ROUTES, { recursive: true, encoding: 'utf8' }).filter(
    (file) => file.endsWith('.tsx') && !file.endsWith('_layout.tsx'),
  );
  const drawn = routes.map((file) => {
    const path = `/${file.replace(/\.tsx$/, '')}`.replace(/\/\(tabs\)|\/index$/g, '') || '/';
    return [path, /<Page at="(.+?)"/.exec(readFileSync(join(ROUTES, file), 'utf8'))?.[1] ?? path];
  });
  const expected = [...Object.keys(PAGES), ...OTHERS].map((path) => [path, path]);
  expect(Object.fromEntries(drawn)).toEqual(Object.fromEntries(expected));
});
