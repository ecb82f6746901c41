import SearchX from 'lucide-react-native/icons/search-x';
import { useState } from 'react';

import type { VendorCatalogMatch } from '@/api/types/vendorCatalogMatch';
import { useListVendorCatalogMatches } from '@/api/vendor-catalogue/vendor-catalogue';
import { listVendorCatalogMatchesQueryParams } from '@/api/vendor-catalogue/vendor-catalogue.zod';
import { useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Caption } from '@/design/Caption';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import type { CataloguePick } from '@/features/vendor/catalogue/model/useCataloguePick';
import { Card } from '@/ui/blocks/Card';
import { CardTitle } from '@/ui/blocks/CardTitle';
import { SearchField } from '@/ui/fields/SearchField';
import { EmptyState } from '@/ui/lists/EmptyState';
import { RecordBody } from '@/ui/lists/RecordBody';
import { ProductCover } from '@/ui/pictures/ProductCover';

type Props = { pick: CataloguePick; onChoose: (match: VendorCatalogMatch) => void };

/** Searches the products of all stores for one to copy. */
export function CataloguePicker({ pick, onChoose }: Props) {
  const { t } = useTranslation();
  const [text, setText] = useState('');
  const search = text.trim();
  const searching = !pick.match && listVendorCatalogMatchesQueryParams.safeParse({ search }).success;
  return (
    <Card tone="well" pad="md" className="gap-md">
      <CardTitle>{t('vendor:products.catalogue.title')}</CardTitle>
      {pick.match ? (
        <HStack className="items-center justify-between gap-md">
          <Caption shrink>{t('vendor:products.catalogue.hint')}</Caption>
          <ActionButton size="sm" tone="secondary" label={t('vendor:products.catalogue.change')} onPress={pick.drop} />
        </HStack>
      ) : (
        <SearchField value={text} onChange={setText} placeholder={t('vendor:products.catalogue.search')} />
      )}
      {searching && <Matches search={search} onChoose={onChoose} />}
    </Card>
  );
}

function Matches({ search, onChoose }: { search: string } & Pick<Props, 'onChoose'>) {
  const { t } = useTranslation();
  const read = useListVendorCatalogMatches({ search });
  const sellers = ({ yours, stores }: VendorCatalogMatch) =>
    yours ? t('vendor:products.catalogue.yours') : t('vendor:products.catalogue.stores', { count: stores });

  return (
    <RecordBody read={read} failed={t('vendor:products.catalogue.failed')}>
      {(matches) =>
        matches.length ? (
          <RowGroup>
            {matches.map((match) => (
              <ListRow
                key={match.name}
                dense
                leading={<ProductCover url={match.image_url} />}
                title={match.name}
                subtitle={joined(match.category_name, sellers(match))}
                onPress={() => onChoose(match)}
              />
            ))}
          </RowGroup>
        ) : (
          <EmptyState size="inline" icon={SearchX} title={t('vendor:products.catalogue.none')} />
        )
      }
    </RecordBody>
  );
}
