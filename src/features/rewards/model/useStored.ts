import { useEffect, useState } from 'react';

import type { StorageSlot } from '@/core/storage/storage';

/** What a slot held when its reader came; undefined until that is known, and for good if it can't be read. */
export function useStored(slot: StorageSlot) {
  const [text, setText] = useState<string | null>();
  useEffect(() => void slot.get().then(setText, () => null), [slot]);
  return text;
}
