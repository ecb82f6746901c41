import WifiOff from 'lucide-react-native/icons/wifi-off';
import { type ComponentProps, useState } from 'react';

import { useGetProduct } from '@/api/catalogue/catalogue';
import { useTranslation } from '@/core/format/translation';
import { apiStatus } from '@/core/server/failure';
import { createStore } from '@/core/storage/createStore';
import { Loading } from '@/design/feedback/Loading';
import { ShopSearch } from '@/features/catalogue/parts/ShopSearch';
import { ProductFrame } from '@/features/product/parts/ProductFrame';
import { ProductPage } from '@/features/product/screens/ProductPage';
import { NotFound } from '@/shell/trouble/NotFound';
import { RetryState } from '@/ui/lists/RetryState';

type Props = Omit<ComponentProps<typeof ProductPage>, 'product' | 'subHeader'> & { slug: string };

export function ProductScreen({ slug, ...page }: Props) {
  const { t } = useTranslation();
  const { data: product, isPending, error, refetch } = useGetProduct(slug);
  const { tabs, onTabSelect, back } = page;
  const [draft] = useState(() => createStore(''));
  const search = <ShopSearch draft={draft} />;

  if (product) return <ProductPage {...page} product={product} subHeader={search} />;
  if (apiStatus(error) === 404) return <NotFound />;
  return (
    <ProductFrame tabs={tabs} onTabSelect={onTabSelect} back={back} subHeader={search}>
      {isPending ? <Loading /> : <RetryState icon={WifiOff} title={t('product:loadFailed')} onRetry={refetch} />}
    </ProductFrame>
  );
}
