import { useEffect, useState } from 'react';

import type { StorageSlot } from '@/core/storage/storage';

/** The stored text as it was on mount. Undefined while it loads, and if it can't be read. */
export function useStored(slot: StorageSlot) {
  const [text, setText] = useState<string | null>();
  useEffect(() => void slot.get().then(setText, () => null), [slot]);
  return text;
}
