/*
 * Shows the vendor applications as a list that can be searched, filtered by status and paged,
 * below the card for the membership plan. `useListFilters` holds the search, the status and the
 * page, and its `params` feed the query, so the fields never touch the list directly. `ListBody`
 * gets the query's state along with a function that draws the rows. A tapped row hands its
 * `vendor_id` to the caller, which decides where to go.
 */
import Store from 'lucide-react-native/icons/store';

import { useListAdminVendors } from '@/api/admin-vendors/admin-vendors';
import type { VendorApplicationSummary } from '@/api/types/vendorApplicationSummary';
import { VendorStatus } from '@/api/types/vendorStatus';
import { formatDateTime } from '@/core/format/dates';
import { type Translate, useTranslation } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { useListFilters } from '@/core/listFilters';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { MembershipPlanCard } from '@/features/admin/vendors/parts/MembershipPlanCard';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { SearchField } from '@/ui/fields/SearchField';
import { SelectField } from '@/ui/fields/SelectField';
import { ListBody } from '@/ui/lists/ListBody';
import { RowFacts } from '@/ui/lists/RowFacts';
import { vendorBadge } from '@/ui/model/badges';

/**
 * The first entry is the choice of all statuses. The others come from `VendorStatus`, so a status
 * added there appears in the filter by itself and needs a translation under
 * `vendorApproval:status`.
 */
const STATUSES = ['', ...Object.values(VendorStatus)] as const;

/** All businesses that have ever applied. */
export function AdminVendorsScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (vendorId: string) => void }) {
  const { t } = useTranslation();
  const { search, status, params, searchFor, filterBy, setPage } = useListFilters<VendorStatus>();
  const list = useListAdminVendors(params);
  // The value doubles as the end of the translation key: `approved` is labelled by
  // `vendorApproval:status.approved`. The first entry has no such key and takes the text for all
  // statuses.
  const options = STATUSES.map((value) => ({
    value,
    label: t(value ? `vendorApproval:status.${value}` : 'vendorApproval:admin.allStatuses'),
  }));

  const filters = (
    <VStack className="gap-sm">
      <SearchField value={search} onChange={searchFor} placeholder={t('vendorApproval:admin.search')} />
      <HStack>
        <SelectField trigger="chip" label={t('status')} value={status} options={options} onChange={filterBy} />
      </HStack>
    </VStack>
  );

  return (
    <Screen {...place} title={t('admin:nav.vendors')} measure="reading" subHeader={filters} topOn={params.page}>
      <VStack className="gap-lg">
        <MembershipPlanCard />
        <ListBody
          list={list}
          items={list.data?.items}
          search={search}
          filtered={status !== ''}
          onClear={() => {
            // Search and status narrow the list independently, so both are reset. Clearing just
            // one could leave the list as empty as before.
            searchFor('');
            filterBy('');
          }}
          pages={list.data}
          setPage={setPage}
          failed={t('vendorApproval:admin.listFailed')}
          empty={{
            icon: Store,
            title: t('vendorApproval:admin.emptyTitle'),
            description: t('vendorApproval:admin.emptyDescription'),
          }}
        >
          {(stores) => (
            <RowGroup>
              {stores.map((store) => (
                <ListRow
                  key={store.vendor_id}
                  title={store.business_name}
                  subtitle={<RowFacts lines={linesOf(t, store)} badges={[vendorBadge(t, store.status)]} />}
                  onPress={() => onOpen(store.vendor_id)}
                />
              ))}
            </RowGroup>
          )}
        </ListBody>
      </VStack>
    </Screen>
  );
}

/**
 * Builds the two text lines of a row: who applied, then how many documents and when. A null
 * contact name is shown as a closed account. This constant may stand below the component because
 * it is read while rendering, after the module has been evaluated.
 */
const linesOf = (t: Translate, { ruc, contact_name, document_count, created_at }: VendorApplicationSummary) => [
  joined(ruc, contact_name ?? t('closedAccount')),
  joined(t('vendorApproval:admin.documentCount', { count: document_count }), formatDateTime(created_at)),
];
