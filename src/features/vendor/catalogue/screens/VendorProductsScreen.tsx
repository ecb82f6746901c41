import Package from 'lucide-react-native/icons/package';
import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';

import type { VendorProduct } from '@/api/types/vendorProduct';
import type { VendorShelf } from '@/api/types/vendorShelf';
import {
  getDownloadVendorProductSampleQueryKey,
  getDownloadVendorProductTemplateQueryKey,
  importVendorProducts,
} from '@/api/vendor-catalogue/vendor-catalogue';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { ProductRow } from '@/features/productEditor/parts/ProductRow';
import { SheetButton } from '@/features/productEditor/parts/SheetButton';
import { SheetModal } from '@/features/productEditor/parts/SheetModal';
import { SortBar } from '@/features/productEditor/parts/SortBar';
import { productsImported, STORE_SHEET_COLUMNS } from '@/features/productEditor/rules/excelImport';
import { soldOutOnSale } from '@/features/productEditor/rules/products';
import { useProductForm } from '@/features/vendor/catalogue/model/useProductForm';
import { useVendorProducts } from '@/features/vendor/catalogue/model/useVendorProducts';
import { ProductFormModal } from '@/features/vendor/catalogue/parts/ProductFormModal';
import { VendorProductSheet } from '@/features/vendor/catalogue/parts/VendorProductSheet';
import { storeProductQueries, storeSwitchLabel } from '@/features/vendor/catalogue/rules/storeProducts';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { Chip } from '@/ui/choices/Chip';
import { ChipRow } from '@/ui/choices/ChipRow';
import { Toggle } from '@/ui/choices/Toggle';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { SearchField } from '@/ui/fields/SearchField';
import { ListBody } from '@/ui/lists/ListBody';
import { RowActions } from '@/ui/lists/RowActions';

/** A store's products, and the ways to add more. */
export function VendorProductsScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const { list, filters, sorting, shelves, shelf, openId, setOpenId, flip, flipFailure, removal } = useVendorProducts();
  const form = useProductForm(setOpenId);
  const [importing, setImporting] = useState(false);
  const create = () => form.open(null);

  return (
    <Screen
      {...place}
      title={t('vendor:products.title')}
      subtitle={t('vendor:products.switchHint')}
      measure="reading"
      topOn={flipFailure ?? filters.params.page}
      subHeader={
        <VStack className="gap-sm">
          <SearchField value={filters.search} onChange={filters.searchFor} placeholder={t('vendor:products.search')} />
          {shelves.length > 1 && <Shelves shelves={shelves} chosen={shelf} onChoose={filters.filterBy} />}
        </VStack>
      }
      actions={
        <>
          <SheetButton onPress={() => setImporting(true)} />
          <ActionButton icon={Plus} label={t('vendor:products.new')} onPress={create} />
        </>
      }
    >
      <VStack className="gap-lg">
        {flipFailure && <Alert tone="danger" text={flipFailure} />}
        <ListBody
          list={list}
          items={list.data?.items}
          failed={t('vendor:products.failed')}
          empty={{
            icon: Package,
            title: t('vendor:products.emptyTitle'),
            description: t('vendor:products.emptyDescription'),
            actionLabel: t('vendor:products.new'),
            onAction: create,
          }}
          search={filters.search}
          onClear={() => filters.searchFor('')}
          pages={list.data}
          setPage={filters.setPage}
        >
          {(products) => (
            <VStack className="gap-xs">
              <SortBar {...sorting} fields={[{ key: 'name', label: t('name') }]} />
              <RowGroup>
                {products.map((product) => (
                  <StoreRow
                    key={product.id}
                    product={product}
                    onOpen={setOpenId}
                    onFlip={flip}
                    onEdit={form.open}
                    onDelete={removal.ask}
                  />
                ))}
              </RowGroup>
            </VStack>
          )}
        </ListBody>
      </VStack>

      <VendorProductSheet productId={openId} onClose={() => setOpenId(null)} />
      <ProductFormModal form={form} />
      <ConfirmModal
        {...removal.modal}
        title={t('vendor:products.deleteTitle')}
        about={removal.subject?.name}
        message={t('vendor:products.deleteMessage')}
      />
      <SheetModal
        isOpen={importing}
        onClose={() => setImporting(false)}
        kind="products"
        columns={STORE_SHEET_COLUMNS}
        templatePath={getDownloadVendorProductTemplateQueryKey()[0]}
        samplePath={getDownloadVendorProductSampleQueryKey()[0]}
        upload={(file) => importVendorProducts({ file })}
        summary={(report) => productsImported(t, report)}
        invalidates={storeProductQueries}
      />
    </Screen>
  );
}

type ShelvesProps = { shelves: VendorShelf[]; chosen?: string; onChoose: (slug: string) => void };

function Shelves({ shelves, chosen = '', onChoose }: ShelvesProps) {
  const { t } = useTranslation();
  const total = shelves.reduce((sum, { products }) => sum + products, 0);
  const all = { slug: '', name: t('vendor:products.allShelves'), products: total };
  return (
    <ChipRow>
      {[all, ...shelves].map(({ slug, name, products }) => (
        <Chip key={slug} label={name} count={products} selected={slug === chosen} onPress={() => onChoose(slug)} />
      ))}
    </ChipRow>
  );
}

type RowProps = {
  product: VendorProduct;
  onOpen: (productId: string) => void;
  onFlip: (product: VendorProduct, active: boolean) => unknown;
  onEdit: (product: VendorProduct) => void;
  onDelete: (product: VendorProduct) => void;
  last?: boolean;
};

function StoreRow({ product, onOpen, onFlip, onEdit, onDelete, last }: RowProps) {
  const { t } = useTranslation();
  const { id, variants, active } = product;
  return (
    <ProductRow
      whose="vendor"
      product={product}
      last={last}
      onPress={() => onOpen(id)}
      trailing={
        <RowActions onEdit={() => onEdit(product)} onDelete={() => onDelete(product)}>
          {soldOutOnSale(product) ? (
            <StatusBadge variant="soft" tone="danger" label={t('vendor:products.soldOut')} />
          ) : (
            <Toggle
              value={active}
              label={storeSwitchLabel(t, product)}
              disabled={!variants.length}
              onChange={(on) => onFlip(product, on)}
            />
          )}
        </RowActions>
      }
    />
  );
}
