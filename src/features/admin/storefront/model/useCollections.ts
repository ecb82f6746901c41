import zod from 'zod';

import { getReadHomeQueryKey } from '@/api/catalog/catalog';
import {
  createAdminCollection,
  deleteAdminCollection,
  getListAdminCollectionsQueryKey,
  listAdminCollections,
  updateAdminCollection,
  useListAdminCollections,
} from '@/api/storefront-collections/storefront-collections';
import type { Collection } from '@/api/types/collection';
import { useTranslation } from '@/core/translation';
import { rereadAfter, useReread } from '@/core/useReread';
import { useEditor } from '@/features/admin/model/useEditor';
import { collectionBody, collectionDraft } from '@/features/admin/storefront/rules/collections';
import { rowAdded } from '@/features/admin/storefront/rules/storefront';
import { useRemoval } from '@/ui/model/useRemoval';

/** Lengths and counts are left to the backend. */
const TITLED = zod.object({ title: zod.string().trim().min(1), subtitle: zod.string().optional() });

export function useCollections() {
  const { t } = useTranslation();
  const list = useListAdminCollections();
  const reread = useReread(getListAdminCollectionsQueryKey(), getReadHomeQueryKey());
  const refusals = { 404: t('admin:storefront.collectionGone') };
  const editor = useEditor({
    schema: TITLED,
    draftOf: collectionDraft,
    save: (draft, row) =>
      row ? updateAdminCollection(row.id, collectionBody(draft)) : createAdminCollection(collectionBody(draft)),
    made: async ({ title }) => rowAdded(title, 'id', list.data, await listAdminCollections()),
    reread,
    refusals,
  });
  const removal = useRemoval<Collection>(({ id }) => rereadAfter(deleteAdminCollection(id), reread), refusals);
  return { list, editor, removal };
}
