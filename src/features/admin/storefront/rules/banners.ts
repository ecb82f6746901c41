import type { Banner } from '@/api/types/banner';
import type { NewBanner } from '@/api/types/newBanner';
import { formatDate } from '@/core/format/dates';
import type { Translate } from '@/core/format/translation';

export type BannerDraft = Required<NewBanner>;

export const bannerDraft = (banner: Banner | null): BannerDraft => ({
  title: banner?.title ?? '',
  subtitle: banner?.subtitle ?? '',
  target: banner?.target ?? 'category',
  target_id: banner?.target_id ?? null,
  target_url: banner?.target_url ?? null,
  position: banner?.position ?? 0,
  active: banner?.active ?? true,
  starts_at: banner?.starts_at ?? null,
  ends_at: banner?.ends_at ?? null,
});

/** Sends every field, so that the server also clears the emptied ones. */
export const bannerBody = (draft: BannerDraft): NewBanner => ({
  ...draft,
  subtitle: draft.subtitle || null,
  [unusedTarget(draft)]: null,
});

/** The server needs all three target fields if one of them changes. */
export const bannerChanges = (changes: Partial<NewBanner>, { target, target_id, target_url }: NewBanner) =>
  'target' in changes || 'target_id' in changes || 'target_url' in changes
    ? { ...changes, target, target_id, target_url }
    : changes;

/** A banner opens either a record or a URL; this is the field that it doesn't use. */
export const unusedTarget = ({ target }: BannerDraft) => (target === 'url' ? 'target_id' : 'target_url');

export const bannerOpens = (t: Translate, { target, target_url, target_slug }: Banner) =>
  target === 'url' ? (target_url ?? '') : (target_slug ?? t('admin:storefront.targetGone'));

export function bannerWindow(t: Translate, { starts_at, ends_at }: Banner) {
  const always = t('admin:storefront.always');
  if (!starts_at && !ends_at) return always;
  return t('admin:storefront.between', {
    from: formatDate(starts_at ?? '') || always,
    to: formatDate(ends_at ?? '') || always,
  });
}
