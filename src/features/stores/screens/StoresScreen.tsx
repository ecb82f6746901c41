import StoreIcon from 'lucide-react-native/icons/store';
import WifiOff from 'lucide-react-native/icons/wifi-off';
import { useState } from 'react';

import { useListStores } from '@/api/catalogue/catalogue';
import type { Store } from '@/api/types/store';
import { useTranslation } from '@/core/format/translation';
import { Loading } from '@/design/feedback/Loading';
import { HStack } from '@/design/HStack';
import type { RowsModel } from '@/design/rows/RowList';
import { VStack } from '@/design/VStack';
import { RowGap } from '@/features/cards/parts/productRows';
import { byName, storesFound } from '@/features/catalogue/rules/finding';
import { storeListFacts } from '@/features/catalogue/rules/storeFacts';
import { PageHero } from '@/features/stores/parts/PageHero';
import { StoreCard } from '@/features/stores/parts/StoreCard';
import { HeaderShortcuts } from '@/shell/frame/HeaderShortcuts';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { SearchField } from '@/ui/fields/SearchField';
import { SelectField } from '@/ui/fields/SelectField';
import { EmptyState } from '@/ui/lists/EmptyState';
import { NoMatches } from '@/ui/lists/NoMatches';
import { RetryState } from '@/ui/lists/RetryState';
import { StoreFace } from '@/ui/pictures/StoreFace';

const ALL = '';

export function StoresScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (slug: string) => void }) {
  const { t } = useTranslation();
  const { data: stores, isLoadingError, refetch } = useListStores();
  const [text, setText] = useState('');
  const [picked, setPicked] = useState(ALL);

  const options = [
    { value: ALL, label: t('store:all') },
    ...byName(stores ?? []).map(({ slug, name, face_url }) => ({
      value: slug,
      label: name,
      leading: <StoreFace face={face_url} seed={slug} size="sm" />,
    })),
  ];
  const clear = () => {
    setText('');
    setPicked(ALL);
  };

  const found = storesFound(stores ?? [], picked || null, text);
  const instead = () => {
    if (isLoadingError) return <RetryState icon={WifiOff} title={t('store:listFailed')} onRetry={refetch} />;
    if (!stores) return <Loading />;
    if (!stores.length) return <EmptyState icon={StoreIcon} title={t('store:none')} />;
    return !found.length && <NoMatches query={text} onClear={clear} />;
  };

  const rows: RowsModel<Store> = {
    data: found,
    keyOf: ({ id }) => id,
    render: (store) => <StoreCard store={store} onPress={() => onOpen(store.slug)} />,
    gap: RowGap,
  };

  return (
    <Screen
      {...place}
      title={t('store:title')}
      headerRight={<HeaderShortcuts />}
      measure="reading"
      rows={rows}
      subHeader={
        <VStack className="gap-sm">
          <SearchField value={text} onChange={setText} placeholder={t('store:filterPlaceholder')} />
          <HStack>
            <SelectField
              searchable
              trigger="chip"
              label={t('store:pick')}
              value={picked}
              options={options}
              onChange={setPicked}
            />
          </HStack>
        </VStack>
      }
    >
      <VStack className="gap-lg pt-sm pb-lg">
        <PageHero
          icon={StoreIcon}
          title={t('store:all')}
          subtitle={t('store:allHint')}
          facts={stores && storeListFacts(t, stores)}
        />
        {instead()}
      </VStack>
    </Screen>
  );
}
