// Measures how soon each page is drawn on a slow phone when it is opened for the first time.
// With a single page, nothing is loaded by other pages before: `npx tsx scripts/speed/opening.ts /checkout`.
import { addressOf } from '../../e2e/pages';
import { titleOf } from '../../tour/stops';
import { findRouter, openPage, withEveryPage } from './everyPage';
import { report } from './report';
import { marksOf, startAt, untilSilent } from './slowPhone';

const LIMIT = 400;
const SLOWEST = 8;

async function main() {
  const times: { title: string; framed: number; filled: number }[] = [];
  await withEveryPage(async (page, db, stops) => {
    await startAt(page, '/');
    await findRouter(page);
    const home = new URL(page.url()).pathname;
    for (const stop of stops) {
      const address = addressOf(stop, db);
      if (address === home) continue;
      await untilSilent(page, 150);
      const at = await marksOf(page, () => openPage(page, address));
      const until = (mark: string) => (at(mark)[0] ?? Infinity) - at('asked')[0]!;
      times.push({ title: titleOf(stop), framed: until('framed'), filled: until('filled') });
      await page.evaluate(`router.canDismiss() ? router.dismissTo('${home}') : router.navigate('${home}')`);
    }
  });

  for (const [mark, what] of [
    ['framed', 'first drawing'],
    ['filled', 'content'],
  ] as const) {
    const sorted = times.toSorted((a, b) => b[mark] - a[mark]);
    const late = sorted.filter((one) => one[mark] > LIMIT).length;
    const usual = sorted[sorted.length >> 1]![mark];
    report(
      `Opening a page, ${what}: the median`,
      usual,
      LIMIT,
      'ms',
      `${late} of ${times.length} take longer than the limit`,
    );
    for (const one of sorted.slice(0, SLOWEST)) report(`  ${one.title}`, one[mark], LIMIT, 'ms');
  }
}

void main();
