import { type Control, reachable } from './controls';
import type { Phone } from './phone/startPhone';

/** What is done on a page: `start` gives a new phone that shows it, and `tell` is told each step before it is taken. */
export type Outing = { href: string; start: () => Promise<Phone>; tell: (step: string) => void };

/** In milliseconds: enough for a typed search to be sent, for answers to arrive and a dialog to leave. */
const A_MOMENT = 900;
/** So many of one kind are tried: two rows show what twenty would. */
const ALIKE = 2;
const MOST_STEPS = 120;
const MOST_RESTARTS = 2;

/** What takes away from a page comes after what adds to it: a typed search may leave no row to press. */
const ORDER: Control['action'][] = ['press', 'hold', 'flip', 'pull', 'scroll', 'type'];

/** Uses the controls of one page; it remembers them, so that for a second record only what is new is used. */
export function createExplorer() {
  /** By id, each with the controls that were used to bring it into reach. */
  const ways = new Map<string, { control: Control; way: string[] }>();
  const waiting = new Set<string>();
  const met = new Map<string, number>();
  const refused = new Set<string>();
  let steps = 0;

  function look(phone: Phone, way: string[]) {
    const seen = reachable(phone);
    const controls = seen.controls.filter(({ inTabBar, leaves }) => !inTabBar && !leaves);
    for (const control of controls) {
      if (ways.has(control.id)) continue;
      ways.set(control.id, { control, way });
      met.set(control.kind, (met.get(control.kind) ?? 0) + 1);
      if (met.get(control.kind)! <= ALIKE) waiting.add(control.id);
    }
    return { controls, refusals: seen.refusals, inDialog: seen.controls.some(({ inDialog }) => inDialog) };
  }

  const wayTo = (id: string) => ways.get(id)!.way;

  /** What came into reach last goes first, since it may be gone after the next step. */
  const next = (controls: Control[]) =>
    controls
      .filter(({ id }) => waiting.has(id))
      .toSorted(
        (one, other) =>
          wayTo(other.id).length - wayTo(one.id).length || ORDER.indexOf(one.action) - ORDER.indexOf(other.action),
      )[0];

  return async function explore(first: Phone, { href, start, tell }: Outing) {
    let phone = first;
    let home = phone.path();
    let sight = look(phone, []);
    const retraced = new Set<string>();

    async function step(what: string, act: () => void) {
      steps++;
      tell(what);
      act();
      await phone.wait(A_MOMENT);
    }

    async function restart() {
      phone = await start();
      home = phone.path();
    }

    async function take(control: Control) {
      const { refusals } = sight;
      waiting.delete(control.id);
      await step(`${control.action} "${control.label}"`, control.use);
      if (phone.path() !== home) await step('the back key', phone.pressBack);
      if (phone.path() !== home) await step('a link back', () => phone.open(href));
      if (phone.path() !== home) await restart();
      sight = look(phone, [...wayTo(control.id), control.id]);
      // A form is sent empty, to draw its refusals, and again once it is filled in.
      if (control.action === 'press' && sight.refusals > refusals) refused.add(control.id);
      if (control.action !== 'type' || sight.controls.some(({ id }) => waiting.has(id))) return;
      for (const { id } of sight.controls) if (refused.delete(id)) waiting.add(id);
    }

    /** The control in reach that is nearest to one that still waits, out of reach; each way is tried once. */
    function opener() {
      for (const id of waiting) {
        const control = wayTo(id)
          .map((on) => sight.controls.find((one) => one.id === on))
          .findLast(Boolean);
        if (!control || retraced.has(id + control.id)) continue;
        for (const other of waiting) if (wayTo(other).includes(control.id)) retraced.add(other + control.id);
        retraced.add(id + control.id);
        return control;
      }
    }

    for (let restarts = 0; steps < MOST_STEPS;) {
      const fresh = next(sight.controls);
      const control = fresh ?? opener();
      // Having got somewhere, the same ways may lead further.
      if (fresh) for (const on of wayTo(fresh.id)) for (const id of waiting) retraced.delete(id + on);
      if (control) {
        await take(control);
        continue;
      }
      if (sight.inDialog) {
        const before = sight.controls.map(({ id }) => id).join();
        await step('the back key', phone.pressBack);
        sight = look(phone, []);
        if (!sight.inDialog || sight.controls.map(({ id }) => id).join() !== before) continue;
      }
      // What is left went with a record that was changed or deleted on the way.
      if (waiting.size === 0 || restarts++ === MOST_RESTARTS) break;
      await restart();
      retraced.clear();
      sight = look(phone, []);
      if (!next(sight.controls) && !opener()) break;
      retraced.clear();
    }
    waiting.clear();
    return phone;
  };
}

/** Goes twice along the tab bar, since the tabs of the first round are still there in the second. */
export async function changeTabs(phone: Phone, tell: Outing['tell']) {
  const tabs = () => reachable(phone).controls.filter(({ inTabBar }) => inTabBar);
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
