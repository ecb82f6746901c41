import { ctx as files } from 'expo-router/_ctx';

import { ArrivingPage } from '@/shell/arrival/ArrivingPage.web';

/** Layouts are all fetched at the start. */
const isLayout = (file: string) => file.endsWith('/_layout.tsx');

/** What the router of a browser build reads in place of `src/app`, as `metro.config.js` arranges. */
export const ctx = Object.assign(routeOf, { keys: () => files.keys() });

function routeOf(file: string) {
  // What the root needs comes with the app's first script, and so no page brings a second copy of it.
  if (file === './_layout.tsx') return require('@/app/_layout') as unknown;
  return isLayout(file) ? files(file) : { default: () => <ArrivingPage file={file} /> };
}
