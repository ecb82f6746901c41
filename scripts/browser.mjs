import { existsSync } from 'node:fs';

// The headless shell draws no toolbars and runs the tests in half the time.
const NAMES = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const ON_A_MAC = ['Google Chrome', 'Chromium'].map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`);

/** The path of a browser that the tests can use, if there is one. */
export function findBrowser() {
  const folders = (process.env.PATH ?? '').split(':');
  return [...NAMES.flatMap((name) => folders.map((folder) => `${folder}/${name}`)), ...ON_A_MAC].find(existsSync);
}
