import { useState } from 'react';

/** Whether the picture at this address failed to load; at another address it is tried anew. */
export function usePictureFailure(uri: string | null | undefined) {
  const [failedAt, setFailedAt] = useState<typeof uri>();
  return { failed: Boolean(uri) && failedAt === uri, onError: () => setFailedAt(uri) };
}
