/*
 * Compares the font files listed in `app.json` with the families in the style variables.
 */
import { existsSync } from 'node:fs';
import { basename } from 'node:path';

import { fontVars } from '@/design/tokens/variables';

import { expo } from '../../../app.json';

test('a phone has every font built in that the text styles use', () => {
  const [, options] = expo.plugins.find(([plugin]) => plugin === 'expo-font')!;
  const { fonts } = options as { fonts: string[] };
  // Files that don't exist are left out, so a wrong path fails like a missing font.
  const faces = fonts.filter((file) => existsSync(file)).map((file) => basename(file, '.ttf'));
  expect(faces).toEqual(expect.arrayContaining(Object.values(fontVars())));
});
