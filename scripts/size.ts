// Builds the app for browser and phone and prints the size of both: `npm run size`.
import { execSync } from 'node:child_process';
import { readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

import { chromium } from '@playwright/test';

import { serve } from '../backend/serve';
import { mapBackendTo, SAVE_DATA } from '../e2e/app';
import { serveSite } from '../e2e/serveSite';
import { findBrowser } from './browser.mjs';

const KEPT = join(__dirname, 'size.json');
const LIMITS: Record<string, number> = { 'browser, first page (gzip)': 750_000, 'phone, bytecode': 9_000_000 };

const zipped = (code: Buffer) => gzipSync(code).length;

function scripts(folder: string) {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => /\.(js|hbc)$/.test(name))
    .map((name) => join(folder, name));
}

const sum = (numbers: number[]) => numbers.reduce((all, one) => all + one, 0);

/** The size of the scripts that the first page loads. The others are loaded later. */
async function firstPage() {
  const [backend, site] = [await serve(0), await serveSite('dist/web')];
  const browser = await chromium.launch({ executablePath: findBrowser(), args: [mapBackendTo(backend.port)] });
  const page = await browser.newPage();
  await page.addInitScript(SAVE_DATA); // without prefetching, which isn't part of the first page
  const loaded: Promise<Buffer>[] = [];
  page.on('response', (answer) => {
    if (answer.url().startsWith(site.address) && answer.url().endsWith('.js')) loaded.push(answer.body());
  });
  await page.goto(site.address);
  await page.getByText('Destacados').waitFor(); // the network can also be idle while a busy machine parses a script
  const bytes = sum((await Promise.all(loaded)).map(zipped));
  await browser.close();
  site.stop();
  backend.stop();
  return bytes;
}

async function measure() {
  // As in a release build with Gradle, source maps keep debug information out of the bytecode.
  for (const [platform, flags] of Object.entries({ web: '', android: '--source-maps' }))
    execSync(`expo export -p ${platform} ${flags} --output-dir dist/${platform}`, {
      env: { ...process.env, EXPO_OFFLINE: '1' },
    });
  return {
    'browser, first page (gzip)': await firstPage(),
    'browser, whole (gzip)': sum(scripts('dist/web').map((file) => zipped(readFileSync(file)))),
    'phone, bytecode': sum(scripts('dist/android').map((file) => statSync(file).size)),
  };
}

void measure().then((now) => {
  const before: Record<string, number> = JSON.parse(readFileSync(KEPT, 'utf8'));
  const kilobytes = (bytes: number) => `${Math.round(bytes / 1000)} KB`;
  for (const [name, bytes] of Object.entries(now)) {
    const change = bytes - (before[name] ?? 0);
    const limit = LIMITS[name];
    console.log(
      `${name.padEnd(28)} ${kilobytes(bytes).padStart(8)}  ${change < 0 ? '' : '+'}${kilobytes(change)}` +
        (limit ? `  (limit ${kilobytes(limit)}${bytes > limit ? ', EXCEEDED' : ''})` : ''),
    );
  }
  writeFileSync(KEPT, `${JSON.stringify(now, null, 2)}\n`);
});
