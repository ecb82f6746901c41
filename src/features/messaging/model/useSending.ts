import { useRef, useState } from 'react';

import { leftInDoubt } from '@/core/failure';
import type { History } from '@/features/messaging/model/useHistory';
import { ownLine } from '@/features/messaging/rules/history';

export type Sending = ReturnType<typeof useSending>;

/** Writes a line once: where no answer came, the history tells whether it has arrived. */
export function useSending(
  { lines, readAgain }: History,
  post: (text: string) => Promise<unknown>,
  refresh: () => void,
) {
  const [lastText, setLastText] = useState('');
  const doubt = useRef<{ text: string; after?: string } | null>(null);

  const arrived = async (text: string) => {
    const open = doubt.current;
    return open?.text === text && !!ownLine(await readAgain(), text, open.after);
  };

  const deliver = async (text: string) => {
    if (await arrived(text)) return true; // the history may have been out of reach as well, the first time
    const after = lines?.at(-1)?.message_id;
    return post(text).then(
      () => true,
      (failure: unknown) => {
        doubt.current = leftInDoubt(failure) ? { text, after } : null;
        return arrived(text);
      },
    );
  };

  return {
    /** The id of the line that was last written here, once it stands in the history. */
    written: lastText ? ownLine(lines ?? [], lastText)?.message_id : undefined,
    /** Rejects when the line hasn't arrived. */
    send: async (text: string) => {
      setLastText(text);
      if (!(await deliver(text))) throw new Error('The line has not arrived');
      doubt.current = null;
      refresh();
    },
  };
}
