import type { Agenda } from './agenda';
import { type Control, reachable } from './controls';
import type { Phone } from './phone/startPhone';

type Outing = {
  href: string;
  /** Shared by all records of a page, so that each kind of control is only used for one of them. */
  agenda: Agenda;
  /** Starts a new phone on the original page. */
  start: () => Promise<Phone>;
  /** Called before each step. */
  onStep: (step: string) => void;
};

/** In milliseconds: enough for a search to be sent, for answers to arrive and for a dialog to close. */
const A_MOMENT = 900;
const MOST_STEPS = 100;
const MOST_RESTARTS = 2;
/** How many links of a page are followed. Drawing other pages is slow, and each has its own stop. */
const MOST_TRIPS = 2;

/** Uses the controls of a phone's current page. Returns the last phone that was used. */
export async function explore(first: Phone, { href, agenda, start, onStep }: Outing) {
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
    onStep(what);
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

  /** Returns whether a dialog was closed. */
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
    // The remaining controls disappeared when their record was changed or deleted.
    phone = await start();
    agenda.beginAnew();
    sight = look();
  }
  agenda.giveUp();
  return phone;
}

/** Presses every tab twice, since the second round finds the tabs' pages still mounted. */
export async function changeTabs(phone: Phone, onStep: Outing['onStep']) {
  const tabs = () => reachable(phone).tabs;
  if (reachable(phone).dialog !== undefined) {
    phone.pressBack(); // the home page opens a greeting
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
    onStep(`the tab "${tab.label}"`);
    tab.use();
    await phone.wait(A_MOMENT);
  }
}
