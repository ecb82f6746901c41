import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

import { compile } from 'tailwindcss';

import * as boxes from '@/design/tokens/boxes';
import * as paints from '@/design/tokens/paints';
import * as tones from '@/design/tokens/tones';
import { TYPE } from '@/design/tokens/type';
import { vocabularyCss } from '@/design/tokens/vocabulary';

test('the style sheet follows the tokens', () => {
  const formatted = execFileSync('node_modules/.bin/oxfmt', ['--stdin-filepath', 'vocabulary.css'], {
    input: vocabularyCss(),
    encoding: 'utf8',
  });
  expect(readFileSync('src/design/theme/vocabulary.css', 'utf8')).toBe(formatted);
});

test('every class of the tables has a style', async () => {
  const tailwind = readFileSync(require.resolve('tailwindcss/theme.css'), 'utf8');
  const modes = '@custom-variant light (&:where(.light *)); @custom-variant dark (&:where(.dark *));';
  const sheet = await compile(`${tailwind} @tailwind utilities; ${modes} ${vocabularyCss()}`);

  let length = sheet.build([]).length;
  const unknown = [...new Set(classNames({ ...boxes, ...paints, ...tones, TYPE }))].filter((name) => {
    const before = length;
    length = sheet.build([name]).length;
    return length === before;
  });
  expect(unknown).toEqual([]);
});

function classNames(table: object): string[] {
  return Object.entries(table).flatMap(([key, value]) => {
    if (typeof value === 'string') return key === 'color' ? [] : value.split(' ');
    return typeof value === 'object' && value !== tones.INK_COLOR ? classNames(value) : [];
  });
}
