import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { router } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';

import { KeptTabs } from '@/shell/KeptTabs';
import { PAGES } from '@/shell/pages';

const ROUTES = join(__dirname, '../app');
/** They draw no page of the app's own. */
const OTHERS = ['/category/[slug]', '/gallery'];

test('every page has its route, and every route its page', () => {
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

test('the back key never leads to a tab from which its visitor was sent away', () => {
  const page = () => null;
  const routes = { '(tabs)/_layout': KeptTabs, '(tabs)/index': page, '(tabs)/orders': page, '(tabs)/vendor': page };
  const app = renderRouter(routes, { initialUrl: '/orders' });
  act(() => router.navigate('/vendor'));
  act(() => router.replace('/'));
  act(() => router.back());
  expect([app.getPathname(), router.canGoBack()]).toEqual(['/orders', false]);
  jest.useRealTimers();
});
