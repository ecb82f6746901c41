import type { Agenda } from './agenda';
import { type Control, reachable } from './controls';
import type { Phone } from './phone/startPhone';

type Outing = {
  href: string;
  /** Kept from one record of a page to the next, so that only what is new is used. */
  agenda: Agenda;
  /** Gives a new phone that shows the page as it was at first. */
  start: () => Promise<Phone>;
  /** Is told each step before it is taken. */
  tell: (step: string) => void;
};

/** In milliseconds: enough for a typed search to be sent, for answers to arrive and a dialog to leave. */
const A_MOMENT = 900;
const MOST_STEPS = 100;
const MOST_RESTARTS = 2;
/** So many links of a page are followed: drawing where they lead is slow, and those pages have their own stops. */
const MOST_TRIPS = 2;

/** Uses the controls of the page that a phone shows, and gives the phone that it ends on. */
export async function explore(first: Phone, { href, agenda, start, tell }: Outing) {
  let phone = first;
  let sight = look();
  let steps = 0;
  let trips = 0;
  const home = phone.path();

  function look(used?: Control) {
    const seen = reachable(phone);
    agenda.meet(seen.controls, used);
    return seen;
  }

  async function step(what: string, act: () => void) {
    steps++;
    tell(what);
    act();
    await phone.wait(A_MOMENT);
  }

  async function comeBack() {
    trips++;
    await step('the back key', phone.pressBack);
    if (phone.path() !== home) await step('a link back', () => phone.open(href));
    if (phone.path() !== home) phone = await start();
  }

  async function take(control: Control) {
    const { refusals } = sight;
    if (trips >= MOST_TRIPS) phone.stay();
    await step(`${control.action} "${control.label}"`, control.use);
    if (phone.path() !== home) await comeBack();
    sight = look(control);
    if (control.action === 'press' && sight.refusals > refusals) agenda.noteRefusal(control);
    if (control.action === 'type') agenda.sendAgain(sight.controls);
  }

  /** Tells whether a dialog gave way. */
  async function closeDialog() {
    const before = sight.dialog;
    if (before === undefined) return false;
    await step('the back key', phone.pressBack);
    sight = look();
    return sight.dialog !== before;
  }

  const next = ({ controls } = sight) =>
    agenda.takeFresh(controls) ?? agenda.takeOpener(controls) ?? agenda.takeExit(controls);

  for (let restarts = 0; restarts <= MOST_RESTARTS; restarts++) {
    const before = steps;
    while (steps < MOST_STEPS) {
      const control = next();
      if (control) await take(control);
      else if (!(await closeDialog())) break;
    }
    if (agenda.isDone() || steps === before || steps >= MOST_STEPS || restarts === MOST_RESTARTS) break;
    // What is left went with a record that was changed or deleted on the way.
    phone = await start();
    agenda.beginAnew();
    sight = look();
  }
  agenda.giveUp();
  return phone;
}

/** Goes twice along the tab bar, since the tabs of the first round are still there in the second. */
export async function changeTabs(phone: Phone, tell: Outing['tell']) {
  const tabs = () => reachable(phone).tabs;
  if (reachable(phone).dialog !== undefined) {
    phone.pressBack(); // the home greets with one
    await phone.wait(A_MOMENT);
  }
  const { length } = tabs();
  if (length === 0) throw new Error('there is no tab to press');
  for (let turn = 1; turn <= 2 * length; turn++) {
    if (tabs().length === 0) {
      phone.pressBack(); // a tab may open a menu
      await phone.wait(A_MOMENT);
    }
    const tab = tabs()[turn % length];
    if (!tab) throw new Error('the tab bar is gone');
    tell(`the tab "${tab.label}"`);
    tab.use();
    await phone.wait(A_MOMENT);
  }
}
