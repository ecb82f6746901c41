import HandCoins from 'lucide-react-native/icons/hand-coins';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import { useState } from 'react';

import { useListAdminPendingSettlements, useListAdminSettlements } from '@/api/admin-settlements/admin-settlements';
import { SettlementStatus } from '@/api/types/settlementStatus';
import { mentions } from '@/core/format/mentions';
import { useTranslation } from '@/core/format/translation';
import { useListFilters } from '@/core/listFilters';
import { VStack } from '@/design/VStack';
import { IssuedSettlements } from '@/features/admin/money/parts/IssuedSettlements';
import { payableRows } from '@/features/admin/money/parts/payableRows';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { Chip } from '@/ui/choices/Chip';
import { ChipRow } from '@/ui/choices/ChipRow';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { SearchField } from '@/ui/fields/SearchField';
import { ListBody } from '@/ui/lists/ListBody';

const VIEWS = ['pending', 'issued'] as const;
const STATUSES = ['', ...Object.values(SettlementStatus)] as const;

type Props = ScreenPlace & { onOpenStore: (vendorId: string) => void; onOpenSettlement: (id: string) => void };

/** The stores to be paid, and the settlements issued so far. */
export function AdminSettlementsScreen({ onOpenStore, onOpenSettlement, ...place }: Props) {
  const { t } = useTranslation();
  const [view, setView] = useState<(typeof VIEWS)[number]>('pending');
  const { search, status, params, searchFor, filterBy, setPage } = useListFilters<SettlementStatus>();
  const pending = useListAdminPendingSettlements();
  const issued = useListAdminSettlements(params);
  const owed = pending.data?.filter(({ vendor_name }) => mentions([vendor_name], search));

  const clear = () => {
    searchFor('');
    filterBy('');
  };
  const body = { search, onClear: clear, failed: t('settlements:admin.failed') };

  const filters = (
    <VStack className="gap-sm">
      <SegmentedControl
        segments={VIEWS.map((key) => ({ key, label: t(`settlements:admin.view.${key}`) }))}
        active={view}
        onSelect={(chosen) => {
          setView(chosen);
          clear();
        }}
      />
      <SearchField value={search} onChange={searchFor} placeholder={t('settlements:admin.search')} />
      {view === 'issued' && (
        <ChipRow>
          {STATUSES.map((one) => (
            <Chip
              key={one}
              label={t(one ? `settlements:status.${one}` : 'settlements:admin.allStatuses')}
              selected={one === status}
              onPress={() => filterBy(one)}
            />
          ))}
        </ChipRow>
      )}
    </VStack>
  );

  return (
    <Screen
      {...place}
      title={t('settlements:admin.title')}
      measure="reading"
      subHeader={filters}
      topOn={params.page}
      rows={view === 'pending' ? payableRows(owed ?? [], onOpenStore) : undefined}
    >
      {view === 'pending' ? (
        <ListBody
          {...body}
          list={pending}
          items={owed}
          empty={{
            icon: HandCoins,
            title: t('settlements:admin.emptyPending'),
            description: t('settlements:admin.emptyPendingHint'),
          }}
        />
      ) : (
        <ListBody
          {...body}
          list={issued}
          items={issued.data?.items}
          keyOf={({ settlement_id }) => settlement_id}
          filtered={status !== ''}
          pages={issued.data}
          setPage={setPage}
          empty={{
            icon: ReceiptText,
            title: t('settlements:admin.emptyIssued'),
            description: t('settlements:admin.emptyIssuedHint'),
          }}
        >
          {(settlements) => <IssuedSettlements settlements={settlements} onOpen={onOpenSettlement} />}
        </ListBody>
      )}
    </Screen>
  );
}
