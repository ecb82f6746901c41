import type { Page } from '@playwright/test';

import { countStock } from '../../backend/books/stock';
import { samples } from '../../backend/catalogue/samples';
import type { Db } from '../../backend/db';
import { expect, test } from '../app';
import { button, shown } from '../finding';
import { fillCart, goOn, productOf } from './buying';

test.use({ viewport: { width: 390, height: 844 } });

const variantOf = (db: Db, slug: string) => productOf(db, slug).variants[0]!;

/** A guest with a loaf and other products has pressed "Continuar" and is asked to sign in. */
async function walled(page: Page, ...others: string[]) {
  for (const [index, slug] of [samples.plain, ...others].entries()) {
    await page.goto(`/product/${slug}`);
    await button(page, /^Agregar al carrito/)
      .first()
      .click();
    await expect(page.getByRole('tab', { name: `Carrito, ${index + 1} artículo` })).toBeVisible();
  }
  await page.goto('/cart');
  await goOn(page);
  await expect(page.getByRole('dialog')).toBeVisible();
}

type Way = {
  way: string;
  others?: string[];
  /** The cart promises a free first delivery, but she has ordered before. */
  promised?: boolean;
  meanwhile?: (db: Db) => void;
  opens: string;
  says?: RegExp;
};

const WAYS: Way[] = [
  { way: 'an empty account', opens: '/checkout' },
  { way: 'the same loaf', meanwhile: (db) => fillCart(db, { [samples.plain]: 1 }), opens: '/checkout' },
  {
    way: 'a cart from some other day',
    meanwhile: (db) => fillCart(db, { [samples.endsIn23Hours]: 2, [samples.lastThree]: 1 }),
    opens: '/cart',
    says: /En tu cuenta ya tenías 2× .+, 1× /,
  },
  {
    way: 'a thing that sells out',
    others: [samples.lastThree],
    meanwhile: (db) => countStock(db, variantOf(db, samples.lastThree), 0),
    opens: '/cart',
    says: /se agotó/,
  },
  {
    way: 'another price',
    meanwhile: (db) => void (variantOf(db, samples.plain).price = 175),
    opens: '/checkout',
  },
  { way: 'a shipping that isn’t her first', promised: true, opens: '/checkout' },
  {
    way: 'a busy moment',
    meanwhile: ({ switches }) => switches.set('mergeDeviceCart', { refuse: { status: 503 }, times: 1 }),
    opens: '/checkout',
  },
  {
    way: 'a refusal',
    meanwhile: ({ switches }) => switches.set('mergeDeviceCart', { refuse: { status: 422, detail: [] } }),
    opens: '/cart',
    says: /No se pudo actualizar tu carrito/,
  },
];

for (const { way, others = [], promised = false, meanwhile, opens, says } of WAYS) {
  test(`a guest who signs in for the checkout, with ${way}, comes to ${opens}`, async ({ page, db }) => {
    for (const perk of db.perks.values()) perk.active = promised;
    await walled(page, ...others);
    meanwhile?.(db);
    await button(page, 'Continuar con Google').click();
    await expect(page.getByRole('dialog')).toBeHidden();
    if (says) await expect(shown(page, says)).toBeInViewport();
    await expect(page).toHaveURL(opens);
  });
}

/** A guest signs in for the checkout, and the merge of her cart fails. Gives the notice about it. */
async function signInAhead(page: Page, db: Db) {
  await walled(page);
  db.switches.set('mergeDeviceCart', { refuse: { status: 503 } });
  await button(page, 'Continuar con Google').click();
  const late = shown(page, 'todavía no llega a tu carrito');
  await expect(late).toBeVisible();
  return late;
}

test('a slow merge shows in the cart and at the checkout, and can be retried', async ({ page, db }) => {
  fillCart(db, { [samples.lastThree]: 1 });
  const late = await signInAhead(page, db);
  await goOn(page);
  await expect(late).toBeVisible();
  await expect(button(page, /^Confirmar pedido/)).toBeDisabled();

  await page.goBack();
  db.switches.clear();
  await button(page, 'Reintentar').click();
  await expect(shown(page, 'En tu cuenta ya tenías')).toBeVisible();
  await expect(late).toBeHidden();
  await expect(page).toHaveURL('/cart');
});

test('a customer who looked at another page during the merge opens the checkout herself', async ({ page, db }) => {
  await signInAhead(page, db);
  await expect(shown(page, 'Tu carrito está vacío')).toBeHidden();
  await page.getByRole('tab', { name: 'Perfil' }).click();
  await page.getByRole('tab', { name: /^Carrito/ }).click();
  db.switches.clear();
  await expect(button(page, /^Continuar\s*\$/)).toBeVisible();
  await page.getByRole('tab', { name: 'Perfil' }).click(); // which the checkout hasn't
  await expect(page).toHaveURL('/profile');
});

test('a customer who changed the cart during the merge opens the checkout herself', async ({ page, db }) => {
  fillCart(db, { [samples.plain]: 1 });
  const late = await signInAhead(page, db);
  await button(page, 'Agregar una unidad').click();
  db.switches.clear();
  await expect(late).toBeHidden();
  await page.getByRole('tab', { name: 'Perfil' }).click(); // which the checkout hasn't
  await expect(page).toHaveURL('/profile');
});

/** Through Facebook, with an address that has no account at first. */
async function asAna(page: Page, name: string) {
  const opened = page.waitForEvent('popup');
  await button(page, name).click();
  const dialog = await opened;
  await dialog.getByLabel('Otro correo').fill('ana@example.com');
  await button(dialog, 'Continuar').click();
}

test('a guest without an account signs up on the way to the checkout, also after going back once', async ({ page }) => {
  await walled(page);
  await asAna(page, 'Continuar con Facebook');
  await button(page, 'Crear cuenta').click();
  await page.goBack();
  await expect(page.getByRole('dialog')).toBeVisible();
  await asAna(page, 'Continuar con Facebook');
  await button(page, 'Crear cuenta').click();
  await page.getByRole('checkbox').click();
  await asAna(page, 'Registrarse con Facebook');
  await expect(page).toHaveURL('/checkout');
});

test('a guest without an account signs up to ask about a product, and comes back to her search', async ({
  page,
  db,
}) => {
  productOf(db, samples.plain).name = 'Pan & miel';
  const found = '/?q=Pan%20%26%20miel';
  await page.goto(found);
  await button(page, /^Agregar .* al carrito/)
    .first()
    .click();
  await button(page, 'Preguntar sobre el producto').click();
  await asAna(page, 'Continuar con Facebook');
  await button(page, 'Crear cuenta').click();
  await page.getByRole('checkbox').click();
  await asAna(page, 'Registrarse con Facebook');
  await expect(page).toHaveURL(found);
  await button(page, 'Preguntar sobre el producto').click();
  await expect(page).toHaveURL(/\/messages\/.+/);
});
