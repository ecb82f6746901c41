import Boxes from 'lucide-react-native/icons/boxes';

import { useTranslation } from '@/core/format/translation';
import { useSession } from '@/core/session/SessionProvider';
import { groupRows } from '@/design/rows/groupRows';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { useStockDesk } from '@/features/admin/catalogue/model/useStockDesk';
import { useStockForms } from '@/features/admin/catalogue/model/useStockForms';
import { AdjustmentForm, PurchaseForm } from '@/features/admin/catalogue/parts/StockForms';
import { StockHistory } from '@/features/admin/catalogue/parts/StockHistory';
import { StockLine } from '@/features/admin/catalogue/parts/StockLine';
import type { StockRow } from '@/features/admin/catalogue/rules/stock';
import { Screen } from '@/shell/frame/Screen';
import { ADMIN_ACTIONS } from '@/shell/tabs/adminSections';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { Sheet } from '@/ui/dialogs/Sheet';
import { SearchField } from '@/ui/fields/SearchField';
import { ListBody } from '@/ui/lists/ListBody';

const VIEWS = ['low', 'all'] as const;

const TEXTS = {
  low: {
    search: 'admin:stock.search',
    failed: 'admin:stock.failed',
    title: 'admin:stock.emptyTitle',
    description: 'admin:stock.emptyDescription',
  },
  all: {
    search: 'admin:stock.searchCatalogue',
    failed: 'admin:stock.catalogueFailed',
    title: 'admin:stock.catalogueEmptyTitle',
    description: 'admin:stock.catalogueEmptyDescription',
  },
} as const;

const keyOf = ({ variant_id }: StockRow) => variant_id;

/** Variants with their stock: those that run low, or all. */
export function AdminStockScreen(place: ScreenPlace) {
  const { t } = useTranslation();
  const { can } = useSession();
  const { view, pickView, filters, list, rows, pages } = useStockDesk();
  const { historyOf, openHistory, purchase, adjustment } = useStockForms();
  const actions = can(ADMIN_ACTIONS.moveStock) ? { onPurchase: purchase.open, onAdjust: adjustment.open } : {};
  const texts = TEXTS[view];
  const segments = VIEWS.map((key) => ({ key, label: t(`admin:stock.views.${key}`) }));

  const low = groupRows(rows ?? [], keyOf, (row, last) => (
    <StockLine row={row} last={last} onHistory={openHistory} {...actions} />
  ));

  return (
    <Screen
      {...place}
      title={t('admin:nav.lowStock')}
      measure="reading"
      topOn={`${filters.search} ${filters.params.page}`}
      rows={view === 'low' ? low : undefined}
      subHeader={
        <VStack className="gap-sm">
          <SearchField value={filters.search} onChange={filters.searchFor} placeholder={t(texts.search)} />
          {can(ADMIN_ACTIONS.findAnyVariant) && (
            <SegmentedControl segments={segments} active={view} onSelect={pickView} />
          )}
        </VStack>
      }
    >
      <ListBody
        list={list}
        items={rows}
        failed={t(texts.failed)}
        empty={{ icon: Boxes, title: t(texts.title), description: t(texts.description) }}
        search={filters.search}
        onClear={() => filters.searchFor('')}
        pages={pages}
        setPage={filters.setPage}
      >
        {view === 'all'
          ? (shown) => (
              <RowGroup>
                {shown.map((row) => (
                  <StockLine key={row.variant_id} row={row} onHistory={openHistory} {...actions} />
                ))}
              </RowGroup>
            )
          : undefined}
      </ListBody>

      <Sheet open={historyOf !== null} onClose={() => openHistory(null)} title={historyOf?.product_name ?? ''}>
        {historyOf && <StockHistory key={historyOf.variant_id} row={historyOf} {...actions} />}
      </Sheet>
      <PurchaseForm form={purchase} />
      <AdjustmentForm form={adjustment} />
    </Screen>
  );
}
