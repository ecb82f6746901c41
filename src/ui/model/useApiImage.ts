import { useEffect, useState } from 'react';

import { apiImage } from '@/core/server/transport';
import { useRenewals } from '@/core/session/renewal';

type ApiImage = Awaited<ReturnType<typeof apiImage>>;

/** The `uri` and `headers` of a protected picture, for `Picture`. Null until they are known. */
export function useApiImage(path: string | null) {
  const [known, setKnown] = useState<{ path: string; image: ApiImage }>();
  const renewals = useRenewals();

  useEffect(() => {
    if (path === null) return;
    let current = true;
    apiImage(path).then(
      (image) => current && setKnown({ path, image }),
      () => undefined, // no picture is shown, as if it had failed to load
    );
    return () => {
      current = false;
    };
  }, [path, renewals]);

  return known && known.path === path ? known.image : null;
}
