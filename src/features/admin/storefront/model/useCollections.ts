import zod from 'zod';

import {
  createAdminCollection,
  deleteAdminCollection,
  listAdminCollections,
  updateAdminCollection,
  useListAdminCollections,
} from '@/api/storefront-collections/storefront-collections';
import type { Collection } from '@/api/types/collection';
import { rowAdded } from '@/core/arrays';
import { listOver } from '@/core/edit';
import { useTranslation } from '@/core/translation';
import { categoriesOf, collectionBody, collectionDraft } from '@/features/admin/storefront/rules/collections';
import { movedByTheStorefront } from '@/features/admin/storefront/rules/storefront';
import { useEditor } from '@/ui/model/useEditor';
import { useRemoval } from '@/ui/model/useRemoval';

/** Lengths and counts are left to the backend. */
const TITLED = zod.object({ title: zod.string().trim().min(1), subtitle: zod.string().optional() });

export function useCollections() {
  const { t } = useTranslation();
  const list = useListAdminCollections();
  const byStatus = { 404: t('admin:storefront.collectionGone') };
  const editor = useEditor({
    schema: TITLED,
    draftOf: collectionDraft,
    bodyOf: collectionBody,
    create: (body) => createAdminCollection(body),
    made: async ({ title }) => rowAdded(list.data, await listAdminCollections(), 'id', { title }),
    update: async (opened: Collection, { category_ids: picked, ...changes }) => {
      if (!picked) return updateAdminCollection(opened.id, changes);
      const now = (await listAdminCollections()).find(({ id }) => id === opened.id) ?? opened;
      return updateAdminCollection(opened.id, {
        ...changes,
        category_ids: listOver(categoriesOf(opened), picked, categoriesOf(now)),
      });
    },
    moves: movedByTheStorefront,
    failure: [t('state.error'), { byStatus }],
  });
  const removal = useRemoval(({ id }: Collection) => deleteAdminCollection(id), movedByTheStorefront);
  return { list, editor, removal };
}
