import { useQueryClient } from '@tanstack/react-query';

import { getGetStoreQueryKey, getListStoresQueryKey } from '@/api/catalog/catalog';
import type { VendorFace } from '@/api/types/vendorFace';
import {
  getReadVendorFaceQueryKey,
  paintVendorStore,
  removeVendorLogo,
  replaceVendorLogo,
  useReadVendorFace,
} from '@/api/vendor-store/vendor-store';
import { keepAnswer } from '@/core/keepAnswer';

/** The signed-in store's name, logo and colours, as its customers see them. */
export function useStoreFace() {
  const cache = useQueryClient();
  const { data: face } = useReadVendorFace();

  const show = async (changed: VendorFace) => {
    await keepAnswer(cache, getReadVendorFaceQueryKey(), changed);
    void cache.invalidateQueries({ queryKey: getListStoresQueryKey() });
    void cache.invalidateQueries({ queryKey: getGetStoreQueryKey(changed.slug) });
  };

  return {
    face,
    upload: (logo: { file: Blob }) => replaceVendorLogo(logo).then(show),
    removeLogo: () => removeVendorLogo().then(show),
    paint: (colors: string[]) => paintVendorStore({ colors }).then(show),
  };
}
