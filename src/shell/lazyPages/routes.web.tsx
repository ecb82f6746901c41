import { ctx as files } from 'expo-router/_ctx';

import { LazyPage } from '@/shell/lazyPages/LazyPage.web';

/** Layouts are part of the first script, since the router needs them all. */
const isLayout = (file: string) => file.endsWith('/_layout.tsx');

/** Replaces `src/app` for the router in browser builds (see `metro.config.js`), so that pages load on demand. */
export const ctx = Object.assign(routeOf, { keys: () => files.keys() });

function routeOf(file: string) {
  // Part of the first script, so that no page brings a second copy of what the root imports.
  if (file === './_layout.tsx') return require('@/app/_layout') as unknown;
  return isLayout(file) ? files(file) : { default: () => <LazyPage file={file} /> };
}
