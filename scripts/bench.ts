import { formatMoney } from '@/core/format/money';
// Measures the functions that the app calls most often: `npx tsx scripts/bench.ts`.
import { createQueryClient } from '@/core/server/cache';

import { createDb } from '../backend/db';

/** The median and the best time of a run once the code is compiled. A busy machine changes the best time least. */
async function timeOf(work: () => unknown) {
  const times: number[] = [];
  for (let run = 0; run < 200; run += 1) {
    const begun = performance.now();
    await work();
    times.push(performance.now() - begun);
  }
  times.sort((a, b) => a - b);
  return `${times[100]!.toFixed(3)} ms (at best ${times[0]!.toFixed(3)})`;
}

async function main() {
  const cache = createQueryClient();
  const read = { queryKey: ['/api/products', { page: 1 }], queryFn: async () => ({ items: [] }) };
  await cache.fetchQuery(read);
  console.log(`One read from the cache: ${await timeOf(() => cache.fetchQuery(read))}`);

  const prices = Array.from({ length: 1000 }, (_, at) => (at * 1.37).toFixed(2));
  console.log(`1,000 prices written: ${await timeOf(() => prices.map((price) => formatMoney(price, 'USD')))}`);
  cache.clear();

  console.log(`A new development backend, with its history: ${await timeOf(() => createDb().clock.stop())}`);
}

void main();
