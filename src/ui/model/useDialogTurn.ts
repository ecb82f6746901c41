import { useEffect, useState } from 'react';

import { createStore, useStore } from '@/core/storage/createStore';
import { isTyping } from '@/design/keyboard/isTyping';
import { isAnyOverlayOpen } from '@/ui/model/openOverlays';
import { useListEntry } from '@/ui/model/useListEntry';

/** In milliseconds: the tap that leaves a text field or closes a sheet may be followed by another one. */
const QUIET = 1000;
const LOOK = 200;

const turns = createStore<readonly string[]>([]);

/**
 * For dialogs that open by themselves: true while this one may show. They open one after the other, and only while
 * nobody types and no other dialog or sheet is open. One that the user `asked` for only waits for those before it.
 */
export function useDialogTurn(key: string, wants: boolean, asked = false) {
  const undisturbing = useQuiet(wants);
  useListEntry(turns, key, wants && (asked || undisturbing));
  const [ahead] = useStore(turns);
  return wants && ahead === key;
}

/**
 * True once nobody has typed, and no overlay was open, for a moment. It stays true, since the dialog is an overlay too.
 */
function useQuiet(waits: boolean) {
  const [quiet, setQuiet] = useState(false);
  if (quiet && !waits) setQuiet(false);

  useEffect(() => {
    if (!waits || quiet) return;
    let disturbed = Date.now();
    const timer = setInterval(() => {
      if (isTyping() || isAnyOverlayOpen()) disturbed = Date.now();
      else if (Date.now() - disturbed >= QUIET) setQuiet(true);
    }, LOOK);
    return () => clearInterval(timer);
  }, [waits, quiet]);

  return quiet;
}
