import type { Page } from '@playwright/test';

import { pointIds, pointOf, seriesOf } from '../../backend/books/issuer';
import { chargesOf } from '../../backend/books/memberships';
import { renameBuyer } from '../../backend/books/mending';
import type { Db } from '../../backend/db';
import { applicants } from '../../backend/history/applicants';
import { pastVoucher } from '../../backend/history/invoicing';
import { sellers } from '../../backend/history/town';
import { people } from '../../backend/people';
import { keepPhoto } from '../../backend/photos';
import { handInPapers } from '../../backend/vendor/applications';
import { expect, test } from '../app';
import { button, inDialog, shown } from '../finding';

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();
const type = (name: string, text: string) => (page: Page) => page.getByLabel(name, { exact: true }).first().fill(text);
const unpicked = (page: Page) => page.getByRole('dialog').getByRole('checkbox', { checked: false });
const nothing = () => undefined;

const edit = async (page: Page, name = 'Editar') => button(page, name).first().click();

type Case = {
  open: (page: Page, db: Db) => Promise<unknown>;
  /** Saved first, while the other's form is open. */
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
  'an establishment': {
    open: async (page) => {
      await PLACES(page);
      await edit(page);
    },
    theirs: type('Dirección', 'Sucre 12'),
    mine: type('Nombre', 'Centro'),
    left: (db) => [...db.establishments.values()][0],
    both: { name: 'Centro', address: 'Sucre 12' },
  },
  'the issuer': {
    open: async (page) => {
      await page.goto('/admin/invoices');
      await tab(page, 'Emisor');
      await edit(page);
    },
    theirs: type('Dirección matriz', 'Sucre 12'),
    mine: type('Nombre comercial', 'Ñuca'),
    left: (db) => db.invoicing.issuer,
    both: { trade_name: 'Ñuca', head_office_address: 'Sucre 12' },
  },
  "a voucher's buyer": {
    open: async (page, db) => {
      await page.goto(`/admin/invoices/${pastVoucher(db, 'rejected').id}`);
      await edit(page, 'Corregir comprador');
    },
    theirs: type('Número', '1712345678'),
    mine: type('Correo del comprador', 'wilson@varelo.test'),
    left: (db) => pastVoucher(db, 'rejected').buyer,
    both: { id: '1712345678', email: 'wilson@varelo.test' },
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
  "an area's windows": {
    open: async (page) => {
      await page.goto('/admin/areas');
      await page.getByRole('button', { name: /^Zoro/ }).click();
    },
    theirs: (page) => page.getByRole('switch').last().click(),
    mine: type('Cierra a las', '0701'),
    left: (db) => {
      const { windows } = [...db.areas.values()][0]!;
      return { first: windows[0]!.cutoff, last: windows.at(-1)!.kind };
    },
    both: { first: '07:01', last: 'h18' },
  },
  "a slice's weight": {
    open: async (page) => {
      await page.goto('/admin/promos');
      await tab(page, 'Ruleta');
      await edit(page);
    },
    theirs: type('Peso', '77'),
    mine: type('Monedas que paga', '33'),
    left: (db) => db.wheelSlices.find(({ coins }) => coins === 33),
    both: { coins: 33, weight: 77 },
  },
  "a block's categories": {
    open: async (page) => {
      await page.goto('/admin/storefront');
      await tab(page, 'Secciones');
      await button(page, 'Editar').nth(1).click(); // the first one is their heading's
    },
    theirs: (page) => unpicked(page).first().click(),
    mine: (page) => unpicked(page).last().click(),
    left: (db) => ({ categories: [...db.collections.values()][0]!.category_ids.length }),
    both: { categories: 5 },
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
  test(`${done} once, though two people were asked`, async ({ page, db, signIn, windowOf }) => {
    await signIn(who);
    const colleague = await windowOf(who);
    for (const one of [page, colleague]) await open(one);
    const before = count(db);
    for (const one of [colleague, page]) {
      await inDialog(one, answer).click();
      await expect(one.getByRole('dialog')).toBeHidden();
    }
    await expect(shown(page, 'La membresía cambió mientras tanto')).toBeVisible();
    expect(count(db)).toBe(before + 1);
  });

type Overtaken = {
  /** Up to the last press. */
  open: (page: Page, db: Db) => Promise<unknown>;
  meanwhile: (db: Db) => unknown;
  answer: string;
  told: string;
  kept: (db: Db) => unknown;
};

const claimOf = (db: Db) => [...db.returns.values()].find(({ status }) => status === 'requested')!;

const OVERTAKEN: Record<string, Overtaken> = {
  'no application is rejected for papers that have come meanwhile': {
    open: async (page) => {
      await page.goto(`/admin/vendors/${applicants.bare}`);
      await type('Motivo', 'Faltan los documentos')(page);
      await button(page, 'Rechazar').click();
    },
    meanwhile: (db) => handInPapers(db, db.stores.get(applicants.bare)!),
    answer: 'Rechazar',
    told: 'La solicitud cambió mientras tanto',
    kept: (db) => db.stores.get(applicants.bare)!.status,
  },
  'no claim is rejected for photos that have come meanwhile': {
    open: async (page, db) => {
      await page.goto(`/admin/returns/${claimOf(db).id}`);
      await button(page, 'Rechazar').click();
      await page.getByRole('dialog').getByRole('textbox').fill('Faltan las fotos');
    },
    meanwhile: (db) => claimOf(db).photos.push(keepPhoto(db, new Blob(['photo'], { type: 'image/png' }))),
    answer: 'Rechazar',
    told: 'El cliente agregó fotos mientras tanto',
    kept: (db) => claimOf(db).id,
  },
  'no voucher goes back to a wrong number that was put right meanwhile': {
    open: async (page, db) => {
      await page.goto(`/admin/invoices/${pastVoucher(db, 'rejected').id}`);
      await edit(page, 'Corregir comprador');
      await type('Nombre o razón social', 'Wilson Añazco Ruiz')(page);
    },
    meanwhile: (db) =>
      renameBuyer(db, pastVoucher(db, 'rejected'), {
        billing: { kind: 'cedula', number: '1712345678', name: 'Wilson Añazco' },
      }),
    answer: 'Guardar',
    told: 'El comprador cambió mientras tanto',
    kept: (db) => pastVoucher(db, 'rejected').buyer,
  },
};

for (const [what, { open, meanwhile, answer, told, kept }] of Object.entries(OVERTAKEN))
  test(what, async ({ page, db, signIn }) => {
    db.switches.set('sockets', { lose: 'request' });
    await signIn('admin');
    await open(page, db);
    meanwhile(db);
    const before = kept(db);
    await inDialog(page, answer).click();
    await expect(shown(page, told)).toBeVisible();
    await expect(page.getByRole('dialog')).toBeHidden();
    expect(kept(db)).toEqual(before);
  });
