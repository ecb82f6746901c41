import { asBannerLink } from '@/api/products';
import type { HomeBanner } from '@/api/types/homeBanner';
import { API_BASE_URL } from '@/core/config';
import { openOutside } from '@/core/externalLinks';
import { bannerDestination, isSitePath } from '@/features/catalogue/rules/banners';

type Ways = { onShelf: (slug: string) => void; onProduct: (slug: string) => void; onPath: (path: string) => void };

/** Opens the banner's link, if it has one and that is safe. */
export function followBanner(banner: HomeBanner, { onShelf, onProduct, onPath }: Ways) {
  const destination = bannerDestination(asBannerLink(banner));
  if (!destination) return;
  if (destination.kind === 'category') onShelf(destination.slug);
  else if (destination.kind !== 'url') onProduct(destination.slug);
  else if (isSitePath(destination.url)) onPath(destination.url);
  else void openOutside(addressOnBackend(destination.url));
}

/** The absolute address. A text that isn't one stays as it is, and `openOutside` refuses it. */
function addressOnBackend(address: string) {
  try {
    return new URL(address, API_BASE_URL).href;
  } catch {
    return address;
  }
}
