import { ctx as files } from 'expo-router/_ctx';

import { ArrivingPage } from '@/shell/arrival/ArrivingPage.web';

/** Layouts are all fetched at the start. */
const isLayout = (file: string) => file.endsWith('/_layout.tsx');

/** What the router of a browser build reads in place of `src/app`, as `metro.config.js` arranges. */
export const ctx = Object.assign(
  (file: string) => (isLayout(file) ? files(file) : { default: () => <ArrivingPage file={file} /> }),
  { keys: () => files.keys() },
);
