import type { Control } from './controls';

/** How many controls of the same kind are used, such as rows of a list. */
const ALIKE = 2;
/** Typing comes last, since a search may leave no row to press. */
const ORDER: Control['action'][] = ['press', 'hold', 'flip', 'pull', 'scroll', 'type'];

type Waiting = {
  /** The ids of the controls that were used to reach it, in order. */
  way: string[];
  /** The ids from `way` that were used again without reaching it. */
  retraced: Set<string>;
};

/** Keeps track of the controls that are still to be used, and how each was reached. */
export function createAgenda() {
  const ways = new Map<string, string[]>();
  const kinds = new Map<string, number>();
  const waiting = new Map<string, Waiting>();
  const exits = new Set<string>();
  const refused = new Set<string>();

  const wait = (id: string) => waiting.set(id, { way: ways.get(id)!, retraced: new Set() });
  const depthOf = ({ id }: Control) => ways.get(id)!.length;

  return {
    /** Adds the controls that are within reach after `used` was used. */
    meet(controls: Control[], used?: Control) {
      for (const { id, kind, closes } of controls) {
        if (ways.has(id)) continue;
        ways.set(id, used ? [...ways.get(used.id)!, used.id] : []);
        kinds.set(kind, (kinds.get(kind) ?? 0) + 1);
        if (closes) exits.add(id);
        else if (kinds.get(kind)! <= ALIKE) wait(id);
      }
    },

    /** The next unused control. Those that appeared last come first, since they may disappear with the next step. */
    takeFresh(controls: Control[]) {
      const [fresh] = controls
        .filter(({ id }) => waiting.has(id))
        .toSorted((one, other) => depthOf(other) - depthOf(one) || rankOf(one) - rankOf(other));
      if (!fresh) return undefined;
      waiting.delete(fresh.id);
      // This control led to something new, so using the ones on its way again may lead further.
      for (const { retraced } of waiting.values()) for (const on of ways.get(fresh.id)!) retraced.delete(on);
      return fresh;
    },

    /** A control that leads back towards an unused one, such as the button that opens a closed dialog. */
    takeOpener(controls: Control[]) {
      for (const { way, retraced } of waiting.values()) {
        const opener = way.map((on) => controls.find(({ id }) => id === on)).findLast(Boolean);
        if (!opener || retraced.has(opener.id)) continue;
        for (const other of waiting.values()) other.retraced.add(opener.id);
        return opener;
      }
      return undefined;
    },

    /** The last one, since an action in a dialog may also be labelled "Cerrar" or "Cancelar". */
    takeExit: (controls: Control[]) => controls.findLast(({ id }) => exits.delete(id)),

    /** A form is first submitted empty to show its errors, and again once it is filled in. */
    noteRefusal: ({ id }: Control) => void refused.add(id),
    sendAgain(controls: Control[]) {
      if (controls.some(({ id, action }) => action === 'type' && waiting.has(id))) return;
      for (const { id } of controls) if (refused.delete(id)) wait(id);
    },

    isDone: () => waiting.size === 0,
    /** On a fresh page, every way can be tried again. */
    beginAnew: () => waiting.forEach(({ retraced }) => retraced.clear()),
    giveUp: () => waiting.clear(),
  };
}

export type Agenda = ReturnType<typeof createAgenda>;

const rankOf = ({ action }: Control) => ORDER.indexOf(action);
