import type { Person } from '../../backend/people';
import { expect, test } from '../app';
import { addressOf, arriveAt, TEXT_KEY } from '../pages';

/** Runs in the page before the app: gives these fields of every answer a value that the app doesn't know. */
const unheardOf = (fields: string) => `{
  const ask = fetch;
  window.fetch = async (url, how) => {
    const answer = await ask(url, how);
    if (!answer.headers.get('content-type')?.includes('json')) return answer;
    return new Response((await answer.text()).replace(/"(${fields})":"\\w+"/g, '"$1":"unheard_of"'), answer);
  };
}`;

const VISITS: [string, Person, string][] = [
  ['/courier', 'courier', 'type'],
  ['/orders/[id]', 'customer', 'status|stage|kind|delivery_window'],
  ['/pay-link', 'customer', 'status'],
  ['/profile/rewards', 'customer', 'kind'],
  ['/vendor/membership', 'vendor', 'status|kind'],
];

for (const [page, who, fields] of VISITS)
  test(`${page} still opens if a newer backend sends an unknown ${fields}`, async ({ page: tab, db, signIn }) => {
    await signIn(who);
    await tab.addInitScript(unheardOf(fields));
    await arriveAt(tab, addressOf({ page, who }, db));
    await expect(tab.getByText('No pudimos mostrar esta página')).toBeHidden();
    expect(await tab.getByText(TEXT_KEY).allInnerTexts()).toEqual([]);
  });
