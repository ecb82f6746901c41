import { createHash } from 'node:crypto';

import type { Locator, Page } from '@playwright/test';

import type { Db } from '../../backend/db';
import type { Operations } from '../../backend/operations';
import { dropSockets } from '../../backend/signals';
import type { Fault } from '../../backend/switches';
import { expect as hasty, test } from '../app';

/** Five windows take their time on a busy machine, and a dropped socket waits up to half a minute. */
export const PATIENCE = 60_000;
export const expect = hasty.configure({ timeout: PATIENCE });

type Operation = keyof Operations;

type Mishap = {
  /** What the operation meets. */
  fault?: (db: Db) => Fault;
  /** What has happened by the time of the press. */
  before?: (db: Db) => unknown;
  press?: (target: Locator) => Promise<unknown>;
  /** The page complains of nothing. */
  unnoticed?: true;
  /** Nothing is done by the first press. */
  undone?: true;
  /** The next try says something else, where it can. */
  rethought?: true;
  only?: Operation;
};

const MISHAPS: Record<string, Mishap> = {
  'its answer is lost': { fault: () => ({ lose: 'answer' }) },
  'its request is lost': { fault: () => ({ lose: 'request' }), undone: true },
  'its answer takes 8 seconds': { fault: () => ({ wait: 8000 }), press: tapTwice, unnoticed: true },
  'the network goes before its answer': { fault: goingOffline },
  'the network goes, and the next try says something else': { fault: goingOffline, rethought: true },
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

/** Chooses something else for the same step. */
type Rethink = () => Promise<unknown>;

/**
 * Gives `send`, which presses something that calls some operations until `done` is on view, and tells what the button
 * said at the last press. With a seed one of them meets a mishap: each meets every kind within some two dozen seeds, in
 * other company each time. `press` is for what only leads on.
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
  // The live channel is the last to come back: the second try has to do without it.
  for (const name of db.switches.keys()) if (name !== 'sockets') db.switches.delete(name);

  const retry = page.getByRole('button', { name: 'Reintentar' }).first();
  await expect(async () => {
    const offered = (await press.isVisible()) ? press : retry;
    const unfinished = (await complaint.count()) > 0 || (told && (await done.isHidden()));
    // What is offered may go away meanwhile, as the page catches up.
    if (unfinished) {
      label = await offered.innerText({ timeout: 5000 }).catch(() => label);
      await offered.click({ timeout: 5000 }).catch(() => null);
    }
    db.switches.clear();
    await atRest(page);
    await expect(done).toBeVisible({ timeout: 3000 });
    await expect(complaint, 'nothing shows as failed').toHaveCount(0, { timeout: 3000 });
  }).toPass({ timeout: PATIENCE });
  await expect(page.getByRole('dialog')).toHaveCount(0);
  return label;
}

function goingOffline(db: Db): Fault {
  const before = () => {
    db.switches.set('*', { lose: 'request' }).set('sockets', { lose: 'request' });
    dropSockets(db);
  };
  return { lose: 'answer', before };
}

/** They stay open and say nothing, until somebody gives them up. */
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

/** A quick finger taps once more, 0.6 s after the first time, whatever has come to lie there. */
async function tapTwice(target: Locator) {
  await target.page().evaluate(() => {
    const tapAgain = (first: MouseEvent) => {
      const { clientX, clientY, timeStamp } = first;
      const spot = { pageX: { value: clientX }, pageY: { value: clientY } };
      const second = new MouseEvent('click', { bubbles: true, cancelable: true, clientX, clientY });
      Object.defineProperties(first, spot); // other presses have none, and are always meant
      setTimeout(() => {
        const late = performance.now() - timeStamp > 900; // a busy machine makes a slow finger
        if (!late) document.elementFromPoint(clientX, clientY)?.dispatchEvent(Object.defineProperties(second, spot));
      }, 600);
    };
    addEventListener('click', tapAgain, { capture: true, once: true });
  });
  await target.click();
  await target.page().waitForTimeout(700);
}

const atRest = (page: Page) => expect(page.locator('button[aria-busy=true]:visible')).toHaveCount(0);
