import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Page } from '../handler';

const page = (pattern: string, file: string, type: string): Page => ({
  pattern,
  answer: () => new Response(readFileSync(join(__dirname, 'map', file)), { headers: { 'content-type': type } }),
});

/** The page that draws the app's maps, and its scripts. */
export const pages: Page[] = [
  page('/map/viewer', 'viewer.html', 'text/html; charset=utf-8'),
  ...['viewer.js', 'scene.js', 'town.js', 'view.js'].map((file) => page(`/map/${file}`, file, 'text/javascript')),
];
