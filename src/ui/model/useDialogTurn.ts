import { useEffect, useState } from 'react';

import { createStore, useStore } from '@/core/storage/createStore';
import { isTyping } from '@/design/keyboard/isTyping';
import { useListed } from '@/ui/model/useListed';

/** In milliseconds: the tap that leaves a text field is still meant for the page. */
const QUIET = 1000;
const LOOK = 200;

const turns = createStore<readonly string[]>([]);

/**
 * For dialogs that open by themselves: true while this one may show, so that one follows the other, and none comes
 * over somebody who is typing. One that was `asked` for only waits for those before it.
 */
export function useDialogTurn(key: string, wants: boolean, asked = false) {
  const undisturbing = useQuiet(wants);
  useListed(turns, key, wants && (asked || undisturbing));
  const [ahead] = useStore(turns);
  return wants && ahead === key;
}

/** Whether nobody was typing for a moment since somebody has begun to wait for it. */
function useQuiet(waits: boolean) {
  const [quiet, setQuiet] = useState(false);
  if (quiet && !waits) setQuiet(false);

  useEffect(() => {
    if (!waits || quiet) return;
    let typed = Date.now();
    const timer = setInterval(() => {
      if (isTyping()) typed = Date.now();
      else if (Date.now() - typed >= QUIET) setQuiet(true);
    }, LOOK);
    return () => clearInterval(timer);
  }, [waits, quiet]);

  return quiet;
}
