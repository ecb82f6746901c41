// Tells what each page, and the tabs that were opened before it, ask of the backend in a minute without a signal.
import { MINUTE } from '../../backend/clock';
import { addressOf } from '../../e2e/pages';
import { titleOf } from '../../tour/stops';
import { findRouter, withEveryPage } from './everyPage';
import { report } from './report';
import { startAt, untilSilent } from './slowPhone';

async function main() {
  const asked: string[] = [];
  let pages = 0;
  await withEveryPage(async (page, db, stops) => {
    let resting: string | null = null;
    page.on('request', (request) => {
      if (resting && request.resourceType() === 'fetch') asked.push(`${resting}: ${new URL(request.url()).pathname}`);
    });
    await page.clock.install();
    await startAt(page, '/');
    await findRouter(page);
    const home = new URL(page.url()).pathname;
    for (const stop of stops) {
      await page.evaluate(`router.navigate('${addressOf(stop, db)}')`);
      await untilSilent(page, 400);
      resting = titleOf(stop);
      await page.clock.fastForward(MINUTE); // whatever waits for a moment within it runs now
      await untilSilent(page, 100);
      resting = null;
      pages += 1;
      await page.evaluate(`router.canDismiss() && router.dismissTo('${home}')`);
    }
  });
  report(`Requests in a minute at rest, on ${pages} pages`, asked.length, 0, '');
  for (const request of asked) console.log(`  ${request}`);
}

void main();
