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

const MISHAPS = [
  'its answer is lost',
  'its request is lost',
  'the network goes before its answer',
  'sockets drop',
  'tokens run out',
  'tokens run out and the new ones are lost',
  'pressed twice',
] as const;
type Mishap = (typeof MISHAPS)[number];

const COMPLAINT = /^No (se )?pud|faltan fotos|Algo salió mal|conexión|^Reintentar$/;
const COUNTED_FROM = 1000;

/**
 * Gives `send`, which presses something that calls some operations until `done` is on view. With a seed one of them
 * meets a mishap: each meets every kind within seeds 0 to 13, 14 to 27 and so on, in other company each time.
 */
export function senderOn(db: Db, seed: number | null) {
  let step = 0;
  return async (operations: Operation | Operation[], press: Locator, done: Locator) => {
    if (seed === null) {
      await press.click();
      return expect(done).toBeVisible();
    }
    const cases = [operations].flat().flatMap((operation) => MISHAPS.map((mishap) => ({ operation, mishap })));
    const shift = createHash('md5')
      .update(`${step++} ${Math.floor(seed / cases.length)}`)
      .digest()
      .readUInt16BE();
    const { operation, mishap } = cases[(seed + shift) % cases.length]!;
    return test.step(`${operation}: ${mishap}`, () => getThrough(db, operation, mishap, press, done));
  };
}

async function getThrough(db: Db, operation: Operation, mishap: Mishap, press: Locator, done: Locator) {
  const page = press.page();
  const complaint = page.getByText(COMPLAINT).filter({ visible: true });
  await expect(press).toBeEnabled();
  const loss = befall(db, operation, mishap);
  await press.click({ clickCount: mishap === 'pressed twice' ? 2 : 1 });

  if (loss) await expect.poll(() => loss.times, 'the mishap happens').toBeLessThan(COUNTED_FROM);
  await expect(done.or(complaint).first()).toBeVisible();
  await atRest(page);
  if (mishap === 'its request is lost') await expect(done, 'nothing shows as done').toBeHidden();
  if (mishap === 'sockets drop' || mishap === 'tokens run out' || mishap === 'pressed twice')
    await expect(complaint, 'nobody notices').toHaveCount(0);
  const told = (await complaint.count()) > 0;
  // The live channel is the last to come back: the second try has to do without it.
  for (const name of db.switches.keys()) if (name !== 'sockets') db.switches.delete(name);

  const retry = page.getByRole('button', { name: 'Reintentar' }).first();
  await expect(async () => {
    const offered = (await press.isVisible()) ? press : retry;
    const unfinished = (await complaint.count()) > 0 || (told && (await done.isHidden()));
    // What is offered may go away meanwhile, as the page catches up.
    if (unfinished) await offered.click({ timeout: 5000 }).catch(() => null);
    db.switches.clear();
    await atRest(page);
    await expect(done).toBeVisible({ timeout: 3000 });
    await expect(complaint, 'nothing shows as failed').toHaveCount(0, { timeout: 3000 });
  }).toPass({ timeout: PATIENCE });
  await expect(page.getByRole('dialog')).toHaveCount(0);
}

/** Gives the loss of the operation itself, whose `times` tell when it has happened. */
function befall(db: Db, operation: Operation, mishap: Mishap) {
  const lost = (fault: Fault) => db.switches.set(operation, { ...fault, times: COUNTED_FROM }).get(operation);
  if (mishap === 'its answer is lost') return lost({ lose: 'answer' });
  if (mishap === 'its request is lost') return lost({ lose: 'request' });
  if (mishap === 'the network goes before its answer') {
    const before = () => {
      db.switches.set('*', { lose: 'request' }).set('sockets', { lose: 'request' });
      dropSockets(db);
    };
    return lost({ lose: 'answer', before });
  }
  if (mishap === 'sockets drop') dropSockets(db);
  if (mishap.startsWith('tokens run out')) for (const { access } of db.sessions.values()) access.clear();
  if (mishap === 'tokens run out and the new ones are lost') db.switches.set('refreshSession', { lose: 'answer' });
  return undefined;
}

const atRest = (page: Page) => expect(page.locator('button[aria-busy=true]:visible')).toHaveCount(0);
