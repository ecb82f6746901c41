// Compares how long a long and a short list take to open on a slow phone.
import { onSale } from '../../backend/catalogue/products';
import type { Db } from '../../backend/db';
import { fixedId } from '../../backend/fixedId';
import { people, type Person } from '../../backend/people';
import { findRouter, openPage } from './everyPage';
import { report } from './report';
import { marksOf, onAPhone, startAt, median } from './slowPhone';

/**
 * Opens the same kind of page with few and with many rows, and reports how many times longer the
 * long one takes. In each turn a function of `LISTS` writes the rows straight into the backend's
 * database, then a new window starts at the home page and goes to the returned address through the
 * router. The rows must be there before the window opens.
 */
const TURNS = 5;

/** Each function fills a list with `count` rows and returns the address of its page. */
const LISTS = {
  // The products on sale are repeated as often as needed: with five of them, row 7 copies the one
  // at index 2. Each copy has its own id and slug, and the customer's former list is replaced.
  favourites(db: Db, count: number) {
    const sold = onSale(db);
    const liked = Array.from({ length: count }, (_, at) => {
      const id = fixedId(`liked ${at}`);
      db.products.set(id, { ...sold[at % sold.length]!, id, slug: id });
      return id;
    });
    db.favourites.set(people.customer.id, liked);
    return '/favorites';
  },
  // The id contains `count`, so the short and the long payment are separate pages. Both use the
  // same orders: `paid 0` is written again with the same content. Each order has a single part, so
  // `count` parts need `count` orders.
  payment(db: Db, count: number) {
    const paid = [...db.settlements.values()].find(({ vendor_id }) => vendor_id === people.vendor.vendor_id)!;
    const order = [...db.orders.values()].find(({ parts }) => parts.some(({ id }) => id === paid.part_ids[0]))!;
    const part_ids = Array.from({ length: count }, (_, at) => {
      const [id, part] = [fixedId(`paid ${at}`), fixedId(`part ${at}`)];
      db.orders.set(id, { ...order, id, number: 20_000 + at, parts: [{ ...order.parts[0]!, id: part }] });
      return part;
    });
    const id = fixedId(`payment of ${count}`);
    db.settlements.set(id, { ...paid, id, part_ids });
    return `/vendor/settlements/${id}`;
  },
};

function reportGrowth(list: keyof typeof LISTS, who: Person, few: number, many: number, limit: number) {
  return onAPhone(who, async (_page, db, windowOf) => {
    async function opening(count: number) {
      const address = LISTS[list](db, count);
      const page = await windowOf(who);
      await startAt(page, '/');
      await findRouter(page);
      const at = await marksOf(page, () => openPage(page, address));
      await page.context().close();
      return at('filled')[0]! - at('asked')[0]!;
    }

    const turns: [short: number, long: number][] = [];
    // Short and long alternate, so a machine that gets busier affects both sides of a pair.
    for (let turn = 0; turn < TURNS; turn += 1) turns.push([await opening(few), await opening(many)]);
    const [short, long] = [median(turns.map(([one]) => one)), median(turns.map(([, other]) => other))];
    const remark = `${Math.round(long)} ms beside ${Math.round(short)} ms`;
    // The ratio is taken within each turn before the median. Turns of 100 and 150, 200 and 220,
    // 100 and 160 ms give 1.5, 1.1 and 1.6, so 1.5; the medians in the remark would give 160 / 100
    // = 1.6.
    report(`Opening the ${list}: ${many} rows beside ${few}`, median(turns.map(([a, b]) => b / a)), limit, 'x', remark);
  });
}

async function main() {
  await reportGrowth('favourites', 'customer', 3, 300, 1.5);
  await reportGrowth('payment', 'vendor', 40, 2800, 2);
}

void main();
