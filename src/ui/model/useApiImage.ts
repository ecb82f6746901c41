import { useEffect, useState } from 'react';

import { apiImage } from '@/core/server/transport';
import { useRenewals } from '@/core/session/renewal';

type ApiImage = Awaited<ReturnType<typeof apiImage>>;

/** What `Picture` needs for a picture that only this account may see; null until it is known. */
export function useApiImage(path: string | null) {
  const [known, setKnown] = useState<{ path: string; image: ApiImage }>();
  const renewals = useRenewals();

  useEffect(() => {
    if (path === null) return;
    let current = true;
    apiImage(path).then(
      (image) => current && setKnown({ path, image }),
      () => undefined, // it stays without a picture, as it would if that failed to load
    );
    return () => {
      current = false;
    };
  }, [path, renewals]);

  return known && known.path === path ? known.image : null;
}
