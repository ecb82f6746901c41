import { createAgenda } from './agenda';
import type { App } from './app';
import { reachable } from './controls';
import { changeTabs, explore } from './explore';
import { textsIn } from './fibers';
import { Restless } from './phone/clock';
import { type Phone, startPhone } from './phone/startPhone';
import { BEGUN, prepareVisit } from './prepareVisit';
import type { Stop } from './stops';
import { VISITS } from './visits';

export type Witness = {
  /** Called before each step. */
  onStep: (step: string) => void;
  /** Called with the texts of a page that has just opened, and with those to which a screen reader is sent. */
  onTexts: (texts: string[]) => void;
  complain: (cause: string) => void;
};

const PARAMETER = /\[\w+\]/;
const NAME_IT = 'in tour/visits.ts';
const MOST_RECORDS = 8;
/** In milliseconds. By then the launch intro, whose animation never ends here, has timed out. */
const LAUNCH = 15_000;
/** A clock on a page draws once a second, an endless loop with every frame. */
const REST = { span: 2000, commits: 40 };

/** Opens a page for each of its records, each time with a new phone and backend, and uses its controls. */
export async function visit(app: App, stop: Stop, { onStep, onTexts, complain }: Witness) {
  const plan = VISITS[stop.page] ?? {};
  let unused: ReturnType<typeof prepareVisit> | undefined = prepareVisit(stop.who, plan);
  const { db, user } = unused;

  const needsRecord = PARAMETER.test(stop.page);
  const ids = needsRecord ? (plan.ids?.(db, user) ?? []).slice(0, MOST_RECORDS) : ['any'];
  if (ids.length === 0) complain(`${stop.page} has a screen and no record to show: give it "ids" ${NAME_IT}`);
  const query = plan.query ? `?${plan.query(db, user)}` : '';
  const agenda = createAgenda();

  async function start(href: string, id: string) {
    onStep(`opening ${href}`);
    const stage = unused ?? prepareVisit(stop.who, plan);
    unused = undefined;
    const statuses: number[] = [];
    async function answer(request: Request) {
      const response = await stage.answerAt(phone.now(), request);
      if (needsRecord && request.url.includes(id)) statuses.push(response.status);
      return response;
    }
    const phone: Phone = startPhone(app, {
      href,
      begun: BEGUN,
      stored: stage.stored,
      answer,
      complain,
      onScreenReader: (text) => onTexts([`A screen reader goes to "${text}"`]),
    });
    await phone.wait(LAUNCH);
    if (statuses.length > 0 && statuses.every((status) => status >= 400))
      complain(`the backend answers ${statuses[0]} for "${id}": give ${stop.page} real "ids" ${NAME_IT}`);
    return phone;
  }

  for (const id of ids) {
    const href = stop.page.replace(PARAMETER, id) + query;
    let phone = await start(href, id);
    const root = phone.root();
    if (!root) return complain('nothing is drawn');
    onTexts(textsIn(root));

    const stayed = phone.path() === href.split('?')[0];
    if (!stayed && !plan.redirects)
      complain(`${stop.page} sends its visitor on to ${phone.path()}: tell who may see it, or "redirects", ${NAME_IT}`);
    if (reachable(phone).isCovered) complain('something covers the page, and nothing on it is in reach');
    await expectRest(phone);
    if (stop.tabs) await changeTabs(phone, onStep);
    else if (stayed) phone = await explore(phone, { href, agenda, start: () => start(href, id), onStep });
    await expectRest(phone);
  }
}

async function expectRest(phone: Phone) {
  // An animation from the last step, such as a counting number, may still run.
  for (let tries = 0; tries < 3; tries++) {
    const before = phone.commits();
    await phone.wait(REST.span);
    if (phone.commits() - before <= REST.commits) return;
  }
  throw new Restless();
}
