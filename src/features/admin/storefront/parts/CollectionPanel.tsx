import LayoutGrid from 'lucide-react-native/icons/layout-grid';

import type { Collection } from '@/api/types/collection';
import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { useCollections } from '@/features/admin/storefront/model/useCollections';
import { useActiveCategories } from '@/features/admin/storefront/model/usePickable';
import { BlocksName } from '@/features/admin/storefront/parts/BlocksName';
import { ListSection } from '@/features/admin/storefront/parts/ListSection';
import { RowStanding } from '@/features/admin/storefront/parts/RowStanding';
import {
  collectionCaption,
  type CollectionDraft,
  withCategoryToggled,
} from '@/features/admin/storefront/rules/collections';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import { Chip } from '@/ui/choices/Chip';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { FormModal } from '@/ui/dialogs/FormModal';
import { CountEntry, SwitchEntry, TextEntry } from '@/ui/fields/Entries';
import { FormField } from '@/ui/fields/FormField';
import { RowActions } from '@/ui/lists/RowActions';
import { activeBadge } from '@/ui/model/badges';
import type { Editor } from '@/ui/model/useEditor';

export function CollectionPanel() {
  const { t } = useTranslation();
  const { can } = useSession();
  const { list, editor, removal } = useCollections();
  return (
    <VStack className="gap-lg">
      {can(ADMIN_ACTIONS.tuneSettings) && <BlocksName />}
      <ListSection
        title={t('admin:storefront.collections')}
        caption={t('admin:storefront.collectionsHint')}
        action={{ label: t('admin:storefront.collectionNew'), onPress: editor.create }}
        list={list}
        failed={t('admin:storefront.collectionsFailed')}
        empty={{ icon: LayoutGrid, title: t('admin:storefront.collectionsEmpty') }}
      >
        {(collections) => (
          <RowGroup>
            {collections.map((collection) => (
              <ListRow
                key={collection.id}
                title={collection.title}
                subtitle={
                  <RowStanding
                    caption={collectionCaption(t, collection)}
                    lines={2}
                    badge={activeBadge(t, 'visibility', collection.active)}
                    position={collection.position}
                  />
                }
                trailing={
                  <RowActions onEdit={() => editor.edit(collection)} onDelete={() => removal.ask(collection)} />
                }
              />
            ))}
          </RowGroup>
        )}
      </ListSection>
      <CollectionForm editor={editor} />
      <ConfirmModal
        {...removal.modal}
        title={t('admin:storefront.deleteCollection')}
        message={t('admin:storefront.deleteCollectionMessage', { title: removal.subject?.title ?? '' })}
      />
    </VStack>
  );
}

function CollectionForm({ editor: { subject, fields, modal } }: { editor: Editor<Collection, CollectionDraft> }) {
  const { t } = useTranslation();
  const categories = useActiveCategories();
  return (
    <FormModal {...modal} title={t(subject ? 'admin:storefront.collectionEdit' : 'admin:storefront.collectionNew')}>
      <TextEntry {...fields} name="title" label={t('admin:storefront.collectionTitle')} />
      <TextEntry {...fields} name="subtitle" label={t('admin:storefront.collectionSubtitle')} />
      <CountEntry {...fields} name="position" label={t('position')} emptied={0} />
      <SwitchEntry {...fields} name="active" label={t('visible')} />
      <FormField
        {...fields}
        name="category_ids"
        label={t('admin:storefront.collectionCategories')}
        render={({ value, onChange }) => (
          <HStack className="flex-wrap gap-sm">
            {categories.map(({ id, name }) => (
              <Chip
                key={id}
                role="checkbox"
                label={name}
                selected={value.includes(id)}
                onPress={() => onChange(withCategoryToggled(value, id))}
              />
            ))}
          </HStack>
        )}
      />
    </FormModal>
  );
}
