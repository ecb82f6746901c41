import Package from 'lucide-react-native/icons/package';
import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';

import {
  importAdminProducts,
  useListAdminCategories,
  useListAdminVatRates,
} from '@/api/admin-catalogue/admin-catalogue';
import type { PanelProduct } from '@/api/types/panelProduct';
import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { ActionButton } from '@/design/buttons/ActionButton';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { useProducts } from '@/features/admin/catalogue/model/useProducts';
import { useStaffProductForm } from '@/features/admin/catalogue/model/useStaffProductForm';
import { ProductForm } from '@/features/admin/catalogue/parts/ProductForm';
import { productQueries, productSwitchLabel } from '@/features/admin/catalogue/rules/staffProducts';
import { shelfName } from '@/features/catalogue/rules/shelfName';
import { ProductRow } from '@/features/productEditor/parts/ProductRow';
import { SheetButton } from '@/features/productEditor/parts/SheetButton';
import { SheetModal } from '@/features/productEditor/parts/SheetModal';
import { SortBar } from '@/features/productEditor/parts/SortBar';
import { PLATFORM_SHEET_COLUMNS, productsImported } from '@/features/productEditor/rules/excelImport';
import { Screen } from '@/shell/frame/Screen';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { Chip } from '@/ui/choices/Chip';
import { ChipRow } from '@/ui/choices/ChipRow';
import { Toggle } from '@/ui/choices/Toggle';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { SearchField } from '@/ui/fields/SearchField';
import { ListBody } from '@/ui/lists/ListBody';
import { RowActions } from '@/ui/lists/RowActions';
import { productBadge } from '@/ui/model/badges';

type Props = ScreenPlace & {
  /** A category's slug, or empty for all categories. */
  shelf: string;
  onOpen: (productId: string) => void;
  onAllCategories: () => void;
};

/** What the marketplace sells from its own stock. */
export function AdminProductsScreen({ shelf, onOpen, onAllCategories, ...place }: Props) {
  const { t } = useTranslation();
  const edits = useSession().can(ADMIN_ACTIONS.editProducts);
  const { list, filters, sorting, removal, flip, flipFailure } = useProducts(shelf);
  const categories = useListAdminCategories().data ?? [];
  const rates = useListAdminVatRates().data ?? [];
  const form = useStaffProductForm(onOpen);
  const [importing, setImporting] = useState(false);
  const changes = edits ? { onOpen, onFlip: flip, onEdit: form.open, onDelete: removal.ask } : null;

  const create = () => form.open(null);
  const leaveShelf = () => {
    filters.setPage(1);
    onAllCategories();
  };
  const clear = () => {
    filters.searchFor('');
    if (shelf) onAllCategories();
  };

  return (
    <Screen
      {...place}
      title={t('admin:products.title')}
      measure="reading"
      topOn={filters.params.page}
      failure={flipFailure}
      subHeader={
        <VStack className="gap-sm">
          <SearchField value={filters.search} onChange={filters.searchFor} placeholder={t('admin:products.search')} />
          {shelf !== '' && <ShelfChip name={shelfName(categories, shelf)} onRemove={leaveShelf} />}
        </VStack>
      }
      actions={
        edits && (
          <>
            <SheetButton onPress={() => setImporting(true)} />
            <ActionButton icon={Plus} label={t('admin:products.new')} onPress={create} />
          </>
        )
      }
    >
      <VStack className="gap-xs">
        <SortBar {...sorting} fields={[{ key: 'name', label: t('name') }]} />
        <ListBody
          list={list}
          items={list.data?.items}
          failed={t('admin:products.failed')}
          empty={{
            icon: Package,
            title: t('admin:products.emptyTitle'),
            description: t('admin:products.emptyDescription'),
            ...(edits && { actionLabel: t('admin:products.new'), onAction: create }),
          }}
          search={filters.search}
          filtered={shelf !== ''}
          onClear={clear}
          pages={list.data}
          setPage={filters.setPage}
        >
          {(products) => (
            <RowGroup>
              {products.map((product) => (
                <OwnProduct key={product.id} product={product} changes={changes} />
              ))}
            </RowGroup>
          )}
        </ListBody>
      </VStack>

      <ProductForm form={form} categories={categories} rates={rates} />
      <ConfirmModal
        {...removal.modal}
        title={t('admin:products.deleteTitle')}
        about={removal.subject?.name}
        message={t('admin:products.deleteMessage')}
      />
      <SheetModal
        isOpen={importing}
        onClose={() => setImporting(false)}
        kind="products"
        columns={PLATFORM_SHEET_COLUMNS}
        templatePath="/api/admin/products/template"
        upload={(file) => importAdminProducts({ file })}
        summary={(report) => productsImported(t, report)}
        invalidates={productQueries}
      />
    </Screen>
  );
}

function ShelfChip({ name, onRemove }: { name: string; onRemove: () => void }) {
  const { t } = useTranslation();
  return (
    <ChipRow>
      <Chip selected label={t('admin:products.inCategory', { name })} onRemove={onRemove} />
    </ChipRow>
  );
}

type Changes = {
  onOpen: (productId: string) => void;
  onFlip: (product: PanelProduct, active: boolean) => Promise<unknown>;
  onEdit: (product: PanelProduct) => void;
  onDelete: (product: PanelProduct) => void;
};

function OwnProduct({ product, changes, last }: { product: PanelProduct; changes: Changes | null; last?: boolean }) {
  const { t } = useTranslation();
  const row = { whose: 'admin', product, last } as const;
  if (!changes) return <ProductRow {...row} badge={<StatusBadge wrap {...productBadge(t, product)} />} />;
  return (
    <ProductRow
      {...row}
      onPress={() => changes.onOpen(product.id)}
      trailing={
        <RowActions onEdit={() => changes.onEdit(product)} onDelete={() => changes.onDelete(product)}>
          <Toggle
            value={product.active}
            label={productSwitchLabel(t, product)}
            disabled={!product.variants.length}
            onChange={(active) => changes.onFlip(product, active)}
          />
        </RowActions>
      }
    />
  );
}
