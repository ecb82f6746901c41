import type { Collection } from '@/api/types/collection';
import type { NewCollection } from '@/api/types/newCollection';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';

export type CollectionDraft = Required<NewCollection> & { subtitle: string };

export const collectionDraft = (collection: Collection | null): CollectionDraft => ({
  title: collection?.title ?? '',
  subtitle: collection?.subtitle ?? '',
  position: collection?.position ?? 0,
  active: collection?.active ?? true,
  category_ids: collection ? categoriesOf(collection) : [],
});

const categoriesOf = ({ categories }: Collection) => categories.map(({ id }) => id);

export const collectionBody = (draft: CollectionDraft): NewCollection => ({
  ...draft,
  title: draft.title.trim(),
  subtitle: draft.subtitle.trim() || null,
});

/** Appends a newly picked category: the block shows them in this order. */
export const withCategoryToggled = (picked: string[], id: string) =>
  picked.includes(id) ? picked.filter((one) => one !== id) : [...picked, id];

export const collectionCaption = (t: Translate, { categories }: Collection) =>
  joined(...categories.map(({ name }) => name)) || t('admin:storefront.collectionEmpty');
