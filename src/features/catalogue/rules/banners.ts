import type { BannerLink } from '@/api/products';
import { API_PREFIX } from '@/core/config';

export const BANNER_TITLE_LINES = 2;
export const BANNER_SUBTITLE_LINES = 2;
const SHORT_TITLE = 18;

/** Whether a text is the path of a page in this app, and not another host, a file or an address of the backend. */
export function isSitePath(text: string) {
  const [path = ''] = text.split(/[?#]/);
  return /^\/(?![/\\])/.test(text) && !`${path}/`.startsWith(`${API_PREFIX}/`) && !/\.[a-z\d]+$/i.test(path);
}

export function bannerDestination({ target, targetSlug: slug, targetUrl: url }: BannerLink) {
  if (target === 'url') return url ? { kind: target, url } : null;
  return slug ? { kind: target, slug } : null;
}

/** A long title is smaller, and so is one beside an offer. */
export const bannerTitleSize = (title: string, spotlit = false) =>
  spotlit || title.length > SHORT_TITLE ? 'title' : 'display';
