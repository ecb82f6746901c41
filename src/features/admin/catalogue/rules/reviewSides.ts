import type { Translate } from '@/core/format/translation';

export type ReviewSide = ReturnType<typeof reviewSides>[number]['key'];

export const reviewSides = (t: Translate) =>
  [
    { key: 'all', label: t('admin:reviews.side.all'), empty: t('admin:reviews.empty') },
    { key: 'shown', label: t('admin:reviews.side.shown'), empty: t('admin:reviews.emptyShown') },
    { key: 'hidden', label: t('admin:reviews.side.hidden'), empty: t('admin:reviews.emptyHidden') },
  ] as const;
