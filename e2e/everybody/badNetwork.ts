import { createHash } from 'node:crypto';

import type { Locator, Page } from '@playwright/test';

import type { Db } from '../../backend/db';
import type { Operations } from '../../backend/operations';
import { dropSockets } from '../../backend/signals';
import type { Fault } from '../../backend/switches';
import { expect as hasty, test } from '../app';

/** Five windows are slow on a busy machine, and a dropped socket may take half a minute to reconnect. */
export const PATIENCE = 60_000;
export const expect = hasty.configure({ timeout: PATIENCE });

type Operation = keyof Operations;

type Mishap = {
  /** How the operation fails. */
  fault?: (db: Db) => Fault;
  /** Runs before the press. */
  before?: (db: Db) => unknown;
  press?: (target: Locator) => Promise<unknown>;
  /** The page shows no failure. */
  unnoticed?: true;
  /** The first press must not show the step as done. */
  undone?: true;
  /** The second try sends other values, where the step has any. */
  rethought?: true;
  only?: Operation;
};

const MISHAPS: Record<string, Mishap> = {
  'its answer is lost': { fault: () => ({ lose: 'answer' }) },
  'its request is lost': { fault: () => ({ lose: 'request' }), undone: true },
  'its answer takes 8 seconds': { fault: () => ({ wait: 8000 }), press: tapTwice, unnoticed: true },
  'the network goes before its answer': { fault: goingOffline },
  'the network goes, and the next try sends other values': { fault: goingOffline, rethought: true },
  'sockets drop': { before: dropSockets, unnoticed: true },
  'sockets go mute': { before: muteSockets, unnoticed: true },
  'tokens run out': { before: endTokens, unnoticed: true },
  'tokens run out and the new ones are lost': {
    before: (db) => {
      endTokens(db);
      db.switches.set('refreshSession', { lose: 'answer' });
    },
  },
  'pressed twice': { press: (target) => target.click({ clickCount: 2 }), unnoticed: true },
  'tapped again': { press: tapTwice, unnoticed: true },
  'prices have gone up': { before: raisePrices, undone: true, only: 'placeOrder' },
};

const COMPLAINT = /^No (se )?pud|faltan fotos|Algo salió mal|conexión|^Reintentar$|^Tu pedido cambió/;
const COUNTED_FROM = 1000;

/** Enters other values for the same step. */
type Rethink = () => Promise<unknown>;

/**
 * `send` presses a button until `done` is visible, and returns the button's label at the last press. With a seed, one of
 * its operations fails in one of the ways above; some two dozen seeds cover all of them for each operation. `press` is
 * for buttons that only navigate.
 */
export function handsOn(db: Db, seed: number | null) {
  let step = 0;
  const send = async (operations: Operation | Operation[], press: Locator, done: Locator, rethink?: Rethink) => {
    if (seed === null) {
      const label = await press.innerText();
      await press.click();
      await expect(done).toBeVisible();
      return label;
    }
    const cases = [operations].flat().flatMap((operation, nth) =>
      Object.entries(MISHAPS)
        .filter(([, { only = operation, rethought }]) => only === operation && (!rethought || (rethink && !nth)))
        .map(([name, mishap]) => ({ operation, name, mishap })),
    );
    const shift = createHash('md5')
      .update(`${step++} ${Math.floor(seed / cases.length)}`)
      .digest()
      .readUInt16BE();
    const { operation, name, mishap } = cases[(seed + shift) % cases.length]!;
    return test.step(`${operation}: ${name}`, () => getThrough(db, operation, mishap, press, done, rethink));
  };
  return { send, press: (target: Locator) => (seed === null ? target.click() : tapTwice(target)) };
}

async function getThrough(
  db: Db,
  operation: Operation,
  mishap: Mishap,
  press: Locator,
  done: Locator,
  rethink?: Rethink,
) {
  const page = press.page();
  const complaint = page.getByText(COMPLAINT).filter({ visible: true });
  await expect(press).toBeEnabled();
  let label = await press.innerText();
  mishap.before?.(db);
  const fault = mishap.fault && { ...mishap.fault(db), times: COUNTED_FROM };
  if (fault) db.switches.set(operation, fault);
  await (mishap.press ?? ((target) => target.click()))(press);

  if (fault) await expect.poll(() => fault.times, 'the mishap happens').toBeLessThan(COUNTED_FROM);
  await expect(done.or(complaint).first()).toBeVisible();
  await atRest(page);
  if (mishap.undone) await expect(done, 'nothing shows as done').toBeHidden();
  if (mishap.unnoticed) await expect(complaint, 'nobody notices').toHaveCount(0);
  const told = (await complaint.count()) > 0;
  if (mishap.rethought && told) await rethink?.();
  // The live channel comes back last, so the second try has to work without it.
  for (const name of db.switches.keys()) if (name !== 'sockets') db.switches.delete(name);

  const retry = page.getByRole('button', { name: 'Reintentar' }).first();
  await expect(async () => {
    const offered = (await press.isVisible()) ? press : retry;
    const unfinished = (await complaint.count()) > 0 || (told && (await done.isHidden()));
    // The button may disappear meanwhile, when the page refetches.
    if (unfinished) {
      label = await offered.innerText({ timeout: 5000 }).catch(() => label);
      await offered.click({ timeout: 5000 }).catch(() => null);
    }
    db.switches.clear();
    await atRest(page);
    await expect(done).toBeVisible({ timeout: 3000 });
    // A failed step that was done after all offers no second press, which would clear its failure.
    if (await press.isVisible()) await expect(complaint, 'nothing shows as failed').toHaveCount(0, { timeout: 3000 });
  }).toPass({ timeout: PATIENCE });
  // If the first try was recorded after all, the second one is refused: its dialog says so, and people close it.
  const dialog = page.getByRole('dialog');
  if (await dialog.getByText(/\b[Yy]a\b/).count()) await page.keyboard.press('Escape');
  await expect(dialog).toHaveCount(0);
  return label;
}

function goingOffline(db: Db): Fault {
  const before = () => {
    db.switches.set('*', { lose: 'request' }).set('sockets', { lose: 'request' });
    dropSockets(db);
  };
  return { lose: 'answer', before };
}

/** The sockets stay open but send nothing more, and close after a while. */
function muteSockets(db: Db) {
  const mute = [...db.sockets.keys()];
  db.sockets.clear();
  setTimeout(() => mute.forEach((socket) => socket.drop()), 12_000);
}

function endTokens(db: Db) {
  for (const { access } of db.sessions.values()) access.clear();
}

function raisePrices(db: Db) {
  for (const variant of [...db.products.values()].flatMap(({ variants }) => variants)) {
    variant.price += 35;
    variant.offer = null;
  }
}

/** Taps the same spot again after 0.6 s, whatever lies there by then. */
async function tapTwice(target: Locator) {
  await target.page().evaluate(() => {
    const tapAgain = (first: MouseEvent) => {
      const { clientX, clientY, timeStamp } = first;
      const spot = { pageX: { value: clientX }, pageY: { value: clientY } };
      const second = new MouseEvent('click', { bubbles: true, cancelable: true, clientX, clientY });
      Object.defineProperties(first, spot); // the app ignores hasty taps by their position, which other clicks don't have
      setTimeout(() => {
        const late = performance.now() - timeStamp > 900; // the machine was too busy for a quick second tap
        if (!late) document.elementFromPoint(clientX, clientY)?.dispatchEvent(Object.defineProperties(second, spot));
      }, 600);
    };
    addEventListener('click', tapAgain, { capture: true, once: true });
  });
  await target.click();
  await target.page().waitForTimeout(700);
}

const atRest = (page: Page) => expect(page.locator('button[aria-busy=true]:visible')).toHaveCount(0);
