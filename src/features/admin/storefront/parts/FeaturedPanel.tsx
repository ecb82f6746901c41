import ArrowDown from 'lucide-react-native/icons/arrow-down';
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import Sparkles from 'lucide-react-native/icons/sparkles';
import X from 'lucide-react-native/icons/x';
import { useState } from 'react';

import type { FeaturedProduct } from '@/api/types/featuredProduct';
import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { type Featured, useFeatured } from '@/features/admin/storefront/model/useFeatured';
import { ListSection } from '@/features/admin/storefront/parts/ListSection';
import { RowStanding } from '@/features/admin/storefront/parts/RowStanding';
import { ConfirmModal } from '@/ui/dialogs/ConfirmModal';
import { OptionSheet } from '@/ui/dialogs/OptionSheet';
import { RowActions } from '@/ui/lists/RowActions';
import { activeBadge } from '@/ui/model/badges';
import { ProductCover } from '@/ui/pictures/ProductCover';

export function FeaturedPanel() {
  const { t } = useTranslation();
  const featured = useFeatured();
  const { removing } = featured;
  const [adding, setAdding] = useState(false);
  return (
    <>
      <ListSection
        title={t('admin:storefront.featured')}
        action={{ label: t('admin:storefront.addFeatured'), onPress: () => setAdding(true) }}
        list={featured.list}
        search={{ placeholder: t('admin:storefront.searchFeatured'), textOf: ({ name }) => name }}
        failure={featured.failure}
        failed={t('admin:storefront.featuredFailed')}
        empty={{
          icon: Sparkles,
          title: t('admin:storefront.noFeatured'),
          description: t('admin:storefront.noFeaturedDescription'),
        }}
      >
        {(products) => (
          <RowGroup>
            {products.map((product) => (
              <FeaturedRow key={product.product_id} product={product} featured={featured} />
            ))}
          </RowGroup>
        )}
      </ListSection>
      <OptionSheet
        searchable
        open={adding}
        onClose={() => setAdding(false)}
        title={t('admin:storefront.addFeatured')}
        value=""
        options={featured.offered.map(({ id, name, images }) => ({
          value: id,
          label: name,
          leading: <ProductCover url={images[0] ?? null} />,
        }))}
        search={featured.searchOffered}
        onChange={featured.add}
      />
      <ConfirmModal
        {...removing.modal}
        destructive
        title={t('admin:storefront.removeFeatured')}
        message={t('admin:storefront.removeFeaturedMessage', { name: removing.subject?.name ?? '' })}
        confirmLabel={t('remove')}
        onConfirm={featured.remove}
      />
    </>
  );
}

function FeaturedRow({ product, featured, last }: { product: FeaturedProduct; featured: Featured; last?: boolean }) {
  const { t } = useTranslation();
  const { ids, moving, move } = featured;
  const id = product.product_id;
  const arrow = (by: number) => ({
    disabled: moving !== null || ids[ids.indexOf(id) + by] === undefined,
    busy: moving?.id === id && moving.by === by,
    onPress: () => move(id, by),
  });
  return (
    <ListRow
      dense
      crowded
      last={last}
      leading={<ProductCover url={product.image_url} />}
      title={product.name}
      subtitle={<RowStanding badge={activeBadge(t, 'featured', product.on_sale)} position={product.position} />}
      trailing={
        <RowActions>
          <IconButton icon={ArrowUp} label={t('admin:storefront.moveUp')} {...arrow(-1)} />
          <IconButton icon={ArrowDown} label={t('admin:storefront.moveDown')} {...arrow(1)} />
          <IconButton icon={X} tone="danger" label={t('remove')} onPress={() => featured.removing.open(product)} />
        </RowActions>
      }
    />
  );
}
