import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';
import type Axe from 'axe-core';

const OPTIONS = {
  iframes: false,
  // A select is named by its label while it shows its value, and a card by a sentence of its own.
  rules: { 'label-content-name-mismatch': { enabled: false } },
};

/** The amount's pill on the buy button, light and dark: the brand wants it so, though it is a little pale. */
const KEPT_COLOURS = ['#ffffff on #3794d6', '#0a0c10 on #1a76b6'];

const isKept = ({ any: [check] }: Axe.NodeResult) =>
  KEPT_COLOURS.includes(`${check?.data?.fgColor} on ${check?.data?.bgColor}`);

/** What seriously hinders screen readers, keys or weak eyes in the window as it stands: expect it to be empty. */
export async function barriersOn(page: Page) {
  if (await page.evaluate(() => !('axe' in window)))
    await page.evaluate(readFileSync(require.resolve('axe-core/axe.min.js'), 'utf8'));
  const { violations } = await page.evaluate(
    (options) => (window as unknown as { axe: typeof Axe }).axe.run(options),
    OPTIONS,
  );
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes.filter((node) => !isKept(node)).map((node) => `${id}: ${node.failureSummary}\n${node.html}`),
    );
}
