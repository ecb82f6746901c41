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
import { useTranslation } from '@/core/format/translation';
import { collectionBody, collectionDraft } from '@/features/admin/storefront/rules/collections';
import { storefrontQueries } from '@/features/admin/storefront/rules/storefront';
import { useEditor } from '@/ui/model/useEditor';
import { useRemoval } from '@/ui/model/useRemoval';

/** The server checks lengths and counts. */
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
    ifUnanswered: async ({ title }) => rowAdded(list.data, await listAdminCollections(), 'id', { title }),
    update: ({ id }: Collection, changes) => updateAdminCollection(id, changes),
    invalidates: storefrontQueries,
    failure: [t('state.error'), { byStatus }],
  });
  const removal = useRemoval(({ id }: Collection) => deleteAdminCollection(id), storefrontQueries);
  return { list, editor, removal };
}
