import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';

import { importAdminCategories } from '@/api/admin-catalogue/admin-catalogue';
import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { type Categories, categoryQueries, useCategories } from '@/features/admin/catalogue/model/useCategories';
import { CategoryAdminGrid, CategoryAdminGridSkeleton } from '@/features/admin/catalogue/parts/CategoryAdminGrid';
import { CategoryForm } from '@/features/admin/catalogue/parts/CategoryForm';
import { CategoryRow } from '@/features/admin/catalogue/parts/CategoryRow';
import { categoriesShelved } from '@/features/admin/catalogue/rules/categories';
import { SheetButton } from '@/features/productEditor/parts/SheetButton';
import { SheetModal } from '@/features/productEditor/parts/SheetModal';
import { SortBar } from '@/features/productEditor/parts/SortBar';
import { CATEGORY_SHEET_COLUMNS } from '@/features/productEditor/rules/excelImport';
import { Screen } from '@/shell/frame/Screen';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { SearchField } from '@/ui/fields/SearchField';
import { ListBody } from '@/ui/lists/ListBody';

const VIEWS = ['cards', 'list'] as const;

const SORTS = [
  ['name', 'name'],
  ['slug', 'admin:categories.slug'],
  ['commission_pct', 'admin:categories.commission'],
  ['product_count', 'admin:nav.products'],
] as const;

type Props = { onOpenProducts: (slug: string) => void };

/** The shop's categories, with the margin and VAT rate of each. */
export function AdminCategoriesScreen({ onOpenProducts, ...place }: ScreenPlace & Props) {
  const { t } = useTranslation();
  const edits = useSession().can(ADMIN_ACTIONS.editCategories);
  const categories = useCategories();
  const { search, searchFor, rates, editor, removal } = categories;
  const [view, setView] = useState<(typeof VIEWS)[number]>('cards');
  const [importing, setImporting] = useState(false);
  const segments = VIEWS.map((key) => ({ key, label: t(`admin:categories.view.${key}`) }));
  const holdsProducts = Boolean(removal.subject?.product_count);

  return (
    <Screen
      {...place}
      title={t('admin:categories.title')}
      measure="reading"
      topOn={view}
      subHeader={
        <VStack className="gap-sm">
          <SearchField value={search} onChange={searchFor} placeholder={t('admin:categories.search')} />
          <SegmentedControl segments={segments} active={view} onSelect={setView} />
        </VStack>
      }
      actions={
        edits && (
          <>
            <SheetButton onPress={() => setImporting(true)} />
            <ActionButton icon={Plus} label={t('admin:categories.new')} onPress={editor.create} />
          </>
        )
      }
    >
      <Body categories={categories} cards={view === 'cards'} edits={edits} onOpenProducts={onOpenProducts} />

      <CategoryForm editor={editor} rates={rates} />
      <ConfirmModal
        {...removal.modal}
        title={t('admin:categories.deleteTitle')}
        about={removal.subject?.name}
        message={t(holdsProducts ? 'admin:categories.holdsProducts' : 'admin:categories.deleteMessage')}
        blocked={holdsProducts}
        showUndoWarning={!holdsProducts}
      />
      <SheetModal
        isOpen={importing}
        onClose={() => setImporting(false)}
        kind="categories"
        columns={CATEGORY_SHEET_COLUMNS}
        templatePath="/api/admin/categories/template"
        upload={(file) => importAdminCategories({ file })}
        summary={(report) => t('sheets:doneCategories', { count: report.categories })}
        invalidates={categoryQueries}
      />
    </Screen>
  );
}

type BodyProps = Props & { categories: Categories; cards: boolean; edits: boolean };

function Body({ categories, cards, edits, onOpenProducts }: BodyProps) {
  const { t } = useTranslation();
  const { list, rows, rates, search, searchFor, sorting, editor, removal } = categories;
  const changes = edits ? { onEdit: editor.edit, onRemove: removal.ask } : {};

  if (cards && list.isPending) return <CategoryAdminGridSkeleton />;
  return (
    <ListBody
      list={list}
      items={cards && rows ? categoriesShelved(rows) : rows}
      failed={t('admin:categories.failed')}
      search={search}
      onClear={() => searchFor('')}
      empty={{
        icon: LayoutGrid,
        title: t('admin:categories.emptyTitle'),
        description: t('admin:categories.emptyDescription'),
        ...(edits && { actionLabel: t('admin:categories.new'), onAction: editor.create }),
      }}
    >
      {(shown) =>
        cards ? (
          <>
            <CategoryAdminGrid rows={shown} onOpen={({ slug }) => onOpenProducts(slug)} {...changes} />
            <Caption>{t('admin:categories.cardsHint')}</Caption>
          </>
        ) : (
          <VStack className="gap-xs">
            <Caption>{t('admin:categories.listHint')}</Caption>
            <SortBar {...sorting} fields={SORTS.map(([key, label]) => ({ key, label: t(label) }))} />
            <RowGroup>
              {shown.map((category) => (
                <CategoryRow key={category.id} category={category} rates={rates} {...changes} />
              ))}
            </RowGroup>
          </VStack>
        )
      }
    </ListBody>
  );
}
