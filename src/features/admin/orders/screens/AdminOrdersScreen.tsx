import Package from 'lucide-react-native/icons/package';
import PackageX from 'lucide-react-native/icons/package-x';
import type { ReactNode } from 'react';

import { underDays } from '@/core/format/dayGroups';
import { useTranslation } from '@/core/format/translation';
import { RowGroup } from '@/design/rows/RowGroup';
import { VStack } from '@/design/VStack';
import { useOrdersTab } from '@/features/admin/orders/model/useOrdersTab';
import { OrderFilters } from '@/features/admin/orders/parts/OrderFilters';
import { OrderRow, CancellationRow } from '@/features/admin/orders/parts/OrderRows';
import { Screen } from '@/shell/frame/Screen';
import type { ScreenPlace } from '@/shell/tabs/tabs';
import { PanelHeading } from '@/ui/blocks/PanelHeading';
import { SegmentedControl } from '@/ui/choices/SegmentedControl';
import { ListBody } from '@/ui/lists/ListBody';

/** All orders of the marketplace, and the parts that stores cancelled. */
export function AdminOrdersScreen({ onOpen, ...place }: ScreenPlace & { onOpen: (orderId: string) => void }) {
  const { t } = useTranslation();
  const tab = useOrdersTab();
  const { orders, cancellations, cancelled } = tab;
  const segments = [
    { key: 'all', label: t('admin:orders.storeCancels.all') },
    {
      key: 'cancels',
      label: cancelled
        ? t('admin:orders.storeCancels.titleWith', { amount: cancelled })
        : t('admin:orders.storeCancels.title'),
    },
  ] as const;

  return (
    <Screen
      {...place}
      title={t('admin:orders.title')}
      measure="reading"
      topOn={`${tab.segment} ${tab.listed.pages?.page}`}
      subHeader={
        <VStack className="gap-sm">
          <SegmentedControl segments={segments} active={tab.segment} onSelect={tab.show} />
          <OrderFilters tab={tab} />
        </VStack>
      }
    >
      {tab.segment === 'all' ? (
        <ListBody
          {...tab.listed}
          list={orders}
          items={orders.data?.items}
          keyOf={({ order_id }) => order_id}
          failed={t('admin:orders.failed')}
          empty={{
            icon: Package,
            title: t('admin:orders.emptyTitle'),
            description: t('admin:orders.emptyDescription'),
          }}
        >
          {(rows) => (
            <Days days={underDays(t, rows, (row) => row.placed_at)}>
              {(row) => <OrderRow key={row.order_id} row={row} onOpen={onOpen} />}
            </Days>
          )}
        </ListBody>
      ) : (
        <ListBody
          {...tab.listed}
          list={cancellations}
          items={cancellations.data?.items}
          keyOf={({ suborder_id }) => suborder_id}
          failed={t('admin:orders.storeCancels.failed')}
          empty={{
            icon: PackageX,
            title: t('admin:orders.storeCancels.emptyTitle'),
            description: t('admin:orders.storeCancels.emptyDescription'),
          }}
        >
          {(rows) => (
            <Days days={underDays(t, rows, (row) => row.cancelled_at)}>
              {(row) => <CancellationRow key={row.suborder_id} row={row} onOpen={onOpen} />}
            </Days>
          )}
        </ListBody>
      )}
    </Screen>
  );
}

function Days<Row>({
  days,
  children,
}: {
  days: { heading: string; items: Row[] }[];
  children: (row: Row) => ReactNode;
}) {
  return days.map(({ heading, items }, index) => (
    <VStack key={index} className="gap-sm">
      <PanelHeading>{heading}</PanelHeading>
      <RowGroup>{items.map((row) => children(row))}</RowGroup>
    </VStack>
  ));
}
