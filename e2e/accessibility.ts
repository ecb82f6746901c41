import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';
import type Axe from 'axe-core';

const OPTIONS = {
  iframes: false,
  // Selects and cards have labels that differ from their visible text on purpose.
  rules: { 'label-content-name-mismatch': { enabled: false } },
};

/** The amount on the buy button, light and dark: the brand's colours have slightly too little contrast. */
const KEPT_COLOURS = ['#ffffff on #3794d6', '#0a0c10 on #1a76b6'];

const isKept = ({ any: [check] }: Axe.NodeResult) =>
  KEPT_COLOURS.includes(`${check?.data?.fgColor} on ${check?.data?.bgColor}`);

/** The serious accessibility faults on the page, as axe-core reports them. Expect an empty list. */
export async function accessibilityFaults(page: Page) {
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
