import type { Control } from './controls';

/** So many of one kind are tried: two rows show what twenty would. */
const ALIKE = 2;
/** What takes away from a page comes after what adds to it: a typed search may leave no row to press. */
const ORDER: Control['action'][] = ['press', 'hold', 'flip', 'pull', 'scroll', 'type'];

type Waiting = {
  /** The ids of the controls that were used, one after the other, to bring it into reach. */
  way: string[];
  /** Those of them that were used again in vain. */
  retraced: Set<string>;
};

/** Which controls of a page are still to be used, and how each was reached. */
export function createAgenda() {
  const ways = new Map<string, string[]>();
  const kinds = new Map<string, number>();
  const waiting = new Map<string, Waiting>();
  const exits = new Set<string>();
  const refused = new Set<string>();

  const wait = (id: string) => waiting.set(id, { way: ways.get(id)!, retraced: new Set() });
  const depthOf = ({ id }: Control) => ways.get(id)!.length;

  return {
    /** Notes what is in reach after `used` was used. */
    meet(controls: Control[], used?: Control) {
      for (const { id, kind, closes } of controls) {
        if (ways.has(id)) continue;
        ways.set(id, used ? [...ways.get(used.id)!, used.id] : []);
        kinds.set(kind, (kinds.get(kind) ?? 0) + 1);
        if (closes) exits.add(id);
        else if (kinds.get(kind)! <= ALIKE) wait(id);
      }
    },

    /** What came into reach last goes first, since it may be gone after the next step. */
    takeFresh(controls: Control[]) {
      const [fresh] = controls
        .filter(({ id }) => waiting.has(id))
        .toSorted((one, other) => depthOf(other) - depthOf(one) || rankOf(one) - rankOf(other));
      if (!fresh) return undefined;
      waiting.delete(fresh.id);
      // Having led somewhere, the same way may lead further.
      for (const { retraced } of waiting.values()) for (const on of ways.get(fresh.id)!) retraced.delete(on);
      return fresh;
    },

    /** The control in reach that lies nearest to one that still waits, such as in a dialog that has closed. */
    takeOpener(controls: Control[]) {
      for (const { way, retraced } of waiting.values()) {
        const opener = way.map((on) => controls.find(({ id }) => id === on)).findLast(Boolean);
        if (!opener || retraced.has(opener.id)) continue;
        for (const other of waiting.values()) other.retraced.add(opener.id);
        return opener;
      }
      return undefined;
    },

    /** The last one, since a dialog's own action may be called "Cerrar" or "Cancelar" too. */
    takeExit: (controls: Control[]) => controls.findLast(({ id }) => exits.delete(id)),

    /** A form is sent empty, which draws its refusals, and again once it is filled in. */
    noteRefusal: ({ id }: Control) => void refused.add(id),
    sendAgain(controls: Control[]) {
      if (controls.some(({ id, action }) => action === 'type' && waiting.has(id))) return;
      for (const { id } of controls) if (refused.delete(id)) wait(id);
    },

    isDone: () => waiting.size === 0,
    /** On a page that is as it was at first, every way is worth another try. */
    beginAnew: () => waiting.forEach(({ retraced }) => retraced.clear()),
    giveUp: () => waiting.clear(),
  };
}

export type Agenda = ReturnType<typeof createAgenda>;

const rankOf = ({ action }: Control) => ORDER.indexOf(action);
