import type { Page } from '@playwright/test';

import { samples } from '../../backend/catalogue/samples';
import type { Db } from '../../backend/db';
import { buy } from '../../backend/history/buy';
import { challenges } from '../../backend/history/rewards';
import { neighbours } from '../../backend/history/town';
import { bring } from '../../backend/orders/progress';
import { people } from '../../backend/people';
import { campaignStanding, codeOf } from '../../backend/rewards/referrals';
import { expect, test } from '../app';
import { button, dialog, shown } from '../finding';
import { fillCart, goOn } from './buying';
import { searchField } from './shopping';

test.use({ greeted: true, viewport: { width: 390, height: 844 } });

const tab = (page: Page, name: RegExp) => page.getByRole('navigation').getByLabel(name).filter({ visible: true });

function onlySlice(db: Db, coins: number) {
  for (const slice of db.wheelSlices) slice.weight = slice.coins === coins ? 1 : 0;
}

test.describe('with motion', () => {
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('the wheel stops at the slice that was won, and the coins pay for a shipping', async ({ page, db, signIn }) => {
    test.slow();
    onlySlice(db, 50);
    fillCart(db, { [samples.plain]: 1 });
    await signIn('customer');
    await page.goto('/');
    const wheel = dialog(page, 'Tu giro del día');
    await wheel.getByRole('button', { name: 'Girar' }).first().click();
    await expect(wheel.getByText('Girando…')).toBeVisible();
    await page.keyboard.press('Escape');

    await expect(wheel.getByText('¡Ganaste 50 monedas!')).toBeVisible();
    const tops = await wheel
      .locator('svg text')
      .evaluateAll((labels) =>
        labels.map((label) => ({ coins: label.textContent, y: label.getBoundingClientRect().y })),
      );
    expect(tops.toSorted((one, other) => one.y - other.y)[0]!.coins).toBe('50');
    await button(page, '¡Genial!').click();
    await expect(button(page, 'Ya tienes 145 monedas')).toBeVisible();

    await page.emulateMedia({ reducedMotion: 'reduce' });
    await tab(page, /^Carrito/).click();
    await goOn(page);
    await expect(page).toHaveURL('/checkout');
    await expect(shown(page, /con tus monedas/).first()).toBeVisible();
    expect(buy(db, people.customer, [samples.plain]).shipping).toBe(0);
    expect(db.coins.get(people.customer.id)).toBe(45);
  });
});

test('the wheel opens once a day for each account, also after a lost answer or with broken stored data', async ({
  page,
  db,
  signIn,
}) => {
  test.slow();
  onlySlice(db, 20);
  await signIn('customer');
  await page.goto('/about');
  await page.evaluate(() => {
    for (const key of ['wheel_seen', 'stamps_seen', 'stamps_cheered'])
      localStorage.setItem(`varelo_${key}`, '{"a":[null');
  });
  await page.goto('/');
  await dialog(page, 'Tu giro del día').getByRole('button', { name: 'Cerrar' }).click();
  await page.reload();
  await button(page, 'Ahora no').click();

  await tab(page, /^Perfil/).click();
  await button(page, 'Girar ahora').click();
  db.switches.set('spinWheel', { lose: 'answer', times: 1 });
  await button(page, 'Girar').last().click();
  await expect(shown(page, '¡Ganaste 20 monedas!')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(shown(page, '¡Tu próximo envío a domicilio es gratis!')).toBeVisible();

  await button(page, 'Cerrar sesión').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Cerrar sesión' }).click();
  await button(page, 'Iniciar sesión').click();
  const facebook = page.waitForEvent('popup');
  await button(page, 'Continuar con Facebook').click();
  await button(await facebook, people.customerWithoutPhone.full_name).click();
  await expect(page).not.toHaveURL(/sign-in/);
  await tab(page, /^Perfil/).click();
  await expect(shown(page, 'Te faltan 100 monedas')).toBeVisible();
  await button(page, 'Girar ahora').click();
  db.switches.set('spinWheel', { refuse: { status: 500 }, times: 1 });
  await button(page, 'Girar').last().click();
  await expect(button(page, 'Reintentar')).toBeVisible();
  await page.keyboard.press('Escape');
  await button(page, 'Girar ahora').click();
  await button(page, 'Reintentar').click();
  await expect(shown(page, '¡Ganaste 20 monedas!')).toBeVisible();
});

test('the wheel doesn’t open while a customer types', async ({ page, db, signIn }) => {
  db.switches.set('readWheel', { wait: 2000 });
  await signIn('customer');
  const answer = page.waitForResponse(/coins.wheel/);
  await page.goto('/');
  await searchField(page).click();
  await answer;
  await page.keyboard.type('pan de agua', { delay: 200 });
  await expect(searchField(page)).toHaveValue('pan de agua');
  await searchField(page).blur();
  await expect(dialog(page, 'Tu giro del día')).toBeVisible();
});

test('the stamps of a delivered order are celebrated once, after the wheel is closed', async ({ page, db, signIn }) => {
  db.challenges.delete(challenges.longCard);
  const card = db.challenges.get(challenges.oneStampShort)!;
  Object.assign(card, { goal: 3, starts_at: db.clock.text() });
  const deliver = () => bring(db, buy(db, people.customer, [[samples.plain, 2]]), 'delivered', people.courier);
  await signIn('customer');
  await page.goto('/profile/rewards');
  await expect(shown(page, '0 de 3 sellos')).toBeVisible();
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('varelo_stamps_cheered')))
    .toContain(card.challenge_id);

  await button(page, 'Girar ahora').click();
  await expect(dialog(page, 'Tu giro del día')).toBeVisible();
  deliver();
  await expect(shown(page, '1 de 3 sellos. Cada')).toBeAttached();
  await expect(shown(page, '¡Ganaste un sello!')).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(shown(page, 'Te faltan 2 sellos para tu premio')).toBeVisible();
  await button(page, '¡Genial!').click();

  await page.goto('/orders');
  await expect(page.getByRole('main')).toBeVisible();
  deliver();
  await expect(dialog(page, '¡Ganaste un sello!')).toContainText('Llevas 2 de 3 sellos');
  await button(page, 'Ver mis premios').click();
  await expect(shown(page, '2 de 3 sellos. Cada')).toBeVisible();
});

test('a guest signs up through a friend’s link, and appears in the friend’s list', async ({ page, windowOf }) => {
  const friend = await windowOf('customer');
  await friend.goto('/profile/rewards');
  await expect(shown(friend, '1 amigo ya llegó con tu link')).toBeVisible();

  await page.goto(`/invite/${codeOf(people.customer)}`);
  await page.getByRole('checkbox').click();
  const opened = page.waitForEvent('popup');
  await button(page, 'Registrarse con Facebook').click();
  await (await opened).getByLabel('Otro correo').fill('ana@example.com');
  await button(await opened, 'Continuar').click();
  await expect(shown(friend, '2 amigos ya llegaron con tu link')).toBeVisible();
  await expect(page).toHaveURL('/');

  await page.goto(`/invite/${codeOf(neighbours[0]!)}`);
  await expect(shown(page, 'Tu cuenta ya entró con la invitación de otra persona')).toBeVisible();
});

test('the winner of a campaign’s last prize still sees it', async ({ page, db, signIn }) => {
  const campaign = [...db.campaigns.values()].find((one) => campaignStanding(db, one).state === 'running')!;
  campaign.goal = 1;
  campaign.prizes = campaignStanding(db, campaign).winners.find(({ user_id }) => user_id === people.customer.id)!.rank;
  await signIn('customer');
  await page.goto('/profile/rewards');
  await expect(shown(page, /^Ganaste/)).toBeVisible();
});

for (const [who, code, toast, home] of [
  ['customer', codeOf(people.customer), 'Este es tu propio link', '/'],
  ['customer', 'NADIE', 'Esta invitación ya no está vigente', '/'],
  ['vendor', codeOf(people.customer), 'solo para cuentas nuevas', '/vendor'],
] as const) {
  test(`a ${who} who opens an invitation is told "${toast}"`, async ({ page, signIn }) => {
    await signIn(who);
    await page.goto(`/invite/${code}`);
    await expect(shown(page, toast)).toBeVisible();
    await expect(page).toHaveURL(home);
  });
}
