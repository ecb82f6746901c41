import { same } from '@/core/same';
import { mayHaveSucceeded } from '@/core/server/failure';

export type Patcher<Body extends object> = ReturnType<typeof createPatcher<Body>>;

/**
 * For an edit of a record that others may change meanwhile: the returned function passes `send` only the fields that
 * differ from how the record was `opened`.
 */
export function createPatcher<Body extends object>(opened: Body) {
  // If a request got no answer, the server may have saved its fields: send them again, even if they are back to `opened`.
  const unanswered = new Set<string>();

  return async <Answer>(body: Body, send: (changes: Partial<Body>) => Promise<Answer>) => {
    const changed = Object.entries(body).filter(
      ([name, value]) => unanswered.has(name) || !same(value, opened[name as keyof Body]),
    );
    return send(Object.fromEntries(changed) as Partial<Body>).catch((failure: unknown) => {
      if (mayHaveSucceeded(failure)) for (const [name] of changed) unanswered.add(name);
      throw failure;
    });
  };
}
