// Tells how soon the staff's pages of the day are drawn on a slow phone: `npx tsx scripts/speed/backOffice.ts`.
import { onAPhone, timeOf } from './slowPhone';

void onAPhone('admin', async (page) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });
  const tap = async (what: string, ...taps: (() => Promise<void>)[]) =>
    console.log(`${what}: ${await timeOf(page, 'click', taps)}`);

  await page.goto('/admin');
  await tap('The orders tab', () => page.getByRole('tab', { name: 'Pedidos' }).click());
  await tap('The desk', () =>
    button(/Pedido #/)
      .first()
      .click(),
  );
  await page.goto('/admin');
  await tap('The sales board', () => button(/Ventas de hoy/).click());
  await tap('A column', () => button(/^12.a\..m\.$/).click());
});
