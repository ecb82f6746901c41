import { useState } from 'react';

/** Whether this picture failed to load. A new URL or token resets it. */
export function usePictureFailure(uri: string | null | undefined, headers?: Record<string, string>) {
  const source = `${uri} ${headers?.Authorization}`;
  const [failed, setFailed] = useState<string>();
  return { failed: failed === source, onError: () => setFailed(source) };
}
