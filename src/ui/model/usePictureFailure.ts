import { useState } from 'react';

/** Whether the picture at this address failed to load; at another address, or with another token, it is tried anew. */
export function usePictureFailure(uri: string | null | undefined, headers?: Record<string, string>) {
  const source = `${uri} ${headers?.Authorization}`;
  const [failed, setFailed] = useState<string>();
  return { failed: failed === source, onError: () => setFailed(source) };
}
