import type { Page } from '@playwright/test';

import { pointIds, pointOf, seriesOf } from '../../backend/books/issuer';
import { chargesOf } from '../../backend/books/memberships';
import type { Db } from '../../backend/db';
import { sellers } from '../../backend/history/town';
import { announceClaim } from '../../backend/orders/claims';
import { people } from '../../backend/people';
import { keepPhoto } from '../../backend/photos';
import { expect, test } from '../app';
import { button, inDialog, shown } from '../finding';

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();
const type = (name: string, text: string) => (page: Page) => page.getByLabel(name, { exact: true }).first().fill(text);
const nothing = () => undefined;

const edit = async (page: Page, name = 'Editar') => button(page, name).first().click();

type Case = {
  open: (page: Page, db: Db) => Promise<unknown>;
  /** The colleague saves first, while the other form is open. */
  theirs: (page: Page) => unknown;
  mine: (page: Page) => unknown;
  left: (db: Db) => unknown;
  both: Record<string, unknown>;
};

const PLACES = async (page: Page) => {
  await page.goto('/admin/invoices');
  await tab(page, 'Establecimientos');
};

const CASES: Record<string, Case> = {
  'a series': {
    open: async (page) => {
      await PLACES(page);
      await edit(page, 'Continuar la serie');
    },
    theirs: type('Siguiente número', '5000'),
    mine: nothing,
    left: (db) => seriesOf(pointOf(db, pointIds.online).point, 'invoice'),
    both: { next_number: 5000 },
  },
  "the membership's price": {
    open: async (page) => {
      await page.goto('/admin/vendors');
      await edit(page, 'Cambiar precio');
    },
    theirs: type('Precio de cada periodo', '35'),
    mine: nothing,
    left: (db) => db.plan,
    both: { price: 3500 },
  },
};

for (const [record, { open, theirs, mine, left, both }] of Object.entries(CASES))
  test(`two people change ${record}, and neither undoes the other's work`, async ({ page, db, signIn, windowOf }) => {
    await signIn('admin');
    const colleague = await windowOf('admin');
    for (const one of [page, colleague]) await open(one, db);
    for (const [one, change] of [
      [colleague, theirs],
      [page, mine],
    ] as const) {
      await change(one);
      await button(one, 'Guardar').click();
      await expect(button(one, 'Guardar')).toBeHidden();
    }
    expect(left(db)).toMatchObject(both);
  });

type Question = {
  who: 'admin' | 'vendor';
  open: (page: Page) => Promise<unknown>;
  answer: RegExp;
  /** How often it has been answered. */
  count: (db: Db) => number;
};

const QUESTIONS: Record<string, Question> = {
  'a month of the membership is paid': {
    who: 'vendor',
    open: async (page) => {
      await page.goto('/vendor/membership');
      await button(page, /^Hazte VIP/).click();
    },
    answer: /^Pagar/,
    count: (db) => chargesOf(db, db.stores.get(people.vendor.vendor_id!)).length,
  },
  'a month of the membership is given': {
    who: 'admin',
    open: async (page) => {
      await page.goto(`/admin/vendors/${sellers.pharmacy}`);
      await button(page, 'Regalar un periodo').click();
    },
    answer: /^Regalar/,
    count: (db) => chargesOf(db, db.stores.get(sellers.pharmacy)).length,
  },
};

for (const [done, { who, open, answer, count }] of Object.entries(QUESTIONS))
  test(`${done} once, though two people confirm it`, async ({ page, db, signIn, windowOf }) => {
    await signIn(who);
    const colleague = await windowOf(who);
    for (const one of [page, colleague]) await open(one);
    const before = count(db);
    for (const one of [colleague, page]) {
      await inDialog(one, answer).click();
      await expect(one.getByRole('dialog')).toBeHidden();
    }
    await expect(shown(page, 'La membresía ya cambió')).toBeVisible();
    expect(count(db)).toBe(before + 1);
  });

test('a claim isn’t rejected while its photos are still coming in', async ({ page, db, signIn }) => {
  const claim = [...db.returns.values()].find(({ status, photos }) => status === 'requested' && !photos.length)!;
  await signIn('admin');
  await page.goto(`/admin/returns/${claim.id}`);
  await button(page, 'Rechazar').click();
  await page.getByRole('dialog').getByRole('textbox').fill('Faltan las fotos');
  claim.photos.push(keepPhoto(db, new Blob(['photo'], { type: 'image/png' })));
  announceClaim(db, claim);
  await expect(shown(page, '1 foto del cliente')).toBeVisible();
  await inDialog(page, 'Rechazar').click();
  await expect(shown(page, 'El cliente agregó fotos mientras tanto')).toBeVisible();
  expect(claim.status).toBe('requested');
  await inDialog(page, 'Rechazar').click();
  await expect(shown(page, 'Rechazada').first()).toBeVisible();
});
