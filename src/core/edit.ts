import { leftInDoubt } from '@/core/failure';
import { same } from '@/core/same';

export type Edit<Body extends object> = ReturnType<typeof startEdit<Body>>;

/** An edit of a record that may change meanwhile: `send` gets what differs from how it was `opened`, and nothing else. */
export function startEdit<Body extends object>(opened: Body) {
  // A try without an answer may have changed these, so they go along even when they are back to what they were.
  const doubted = new Set<string>();

  return async <Answer>(now: Body, send: (changes: Partial<Body>) => Promise<Answer>) => {
    const changed = Object.entries(now).filter(
      ([name, value]) => doubted.has(name) || !same(value, opened[name as keyof Body]),
    );
    return send(Object.fromEntries(changed) as Partial<Body>).catch((failure: unknown) => {
      if (leftInDoubt(failure)) for (const [name] of changed) doubted.add(name);
      throw failure;
    });
  };
}

/** A list that was changed here, over what has become of it meanwhile: it loses what was taken away and gains what was added. */
export const listOver = <Item>(opened: Item[], mine: Item[], now: Item[]) =>
  same(opened, now) || same(opened, mine) // put back after a try whose answer got lost
    ? mine
    : [
        ...now.filter((one) => mine.includes(one) || !opened.includes(one)),
        ...mine.filter((one) => !opened.includes(one) && !now.includes(one)),
      ];
