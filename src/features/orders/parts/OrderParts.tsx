import type { Order } from '@/api/types/order';
import type { OrderPart } from '@/api/types/orderPart';
import { useSingleStore } from '@/api/useSingleStore';
import { formatMoney } from '@/core/format/money';
import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Alert } from '@/design/feedback/Alert';
import { HStack } from '@/design/HStack';
import { ListRow } from '@/design/rows/ListRow';
import { VStack } from '@/design/VStack';
import { StoreGroup } from '@/features/cart/parts/StoreGroup';
import { ProductChatButton } from '@/features/messaging/parts/ProductChatButton';
import type { CancellationTarget } from '@/features/orders/model/useCancellationDraft';
import { PackagePhotos } from '@/features/orders/parts/PackagePhotos';
import { lineCaption } from '@/features/orders/rules/orderCaptions';
import { orderPackagePhotoPath } from '@/features/orders/rules/photoPaths';
import { StatusBadge } from '@/ui/blocks/StatusBadge';
import { suborderBadge } from '@/ui/model/badges';
import { ProductCover } from '@/ui/pictures/ProductCover';

type Props = { order: Order; onCancel: (target: CancellationTarget) => void };

/** The products of an order, grouped by store unless the shop shows as a single store. */
export function OrderParts({ order, onCancel }: Props) {
  const { t } = useTranslation();
  const singleStore = useSingleStore();

  if (singleStore) {
    return (
      <StoreGroup>
        {order.suborders.map((part) => (
          <PartRows key={part.suborder_id} order={order} part={part} ungrouped />
        ))}
      </StoreGroup>
    );
  }
  return order.suborders.map((part) => (
    <StoreGroup
      key={part.suborder_id}
      name={part.vendor_name}
      trailing={<StatusBadge {...suborderBadge(t, part.status)} />}
      subtotalLabel={t('cart:storeSubtotal')}
      subtotal={formatMoney(part.products_total, order.currency)}
    >
      <PartRows order={order} part={part} />
      {part.can_cancel && (
        <HStack className="px-lg pb-md">
          <ActionButton
            size="sm"
            tone="danger"
            label={t('orders:cancel.part')}
            onPress={() => onCancel({ kind: 'slice', suborderId: part.suborder_id, vendorName: part.vendor_name })}
          />
        </HStack>
      )}
    </StoreGroup>
  ));
}

type RowsProps = {
  order: Order;
  part: OrderPart;
  /** There is no store header, so each cancelled line has its own badge. */
  ungrouped?: boolean;
};

function PartRows({ order, part, ungrouped }: RowsProps) {
  const { t } = useTranslation();
  const { suborder_id, status, cancel_detail, package_photos } = part;
  return (
    <>
      {part.items.map((line) => (
        <VStack key={line.order_item_id}>
          <ListRow
            last
            leading={<ProductCover url={line.image_url} />}
            title={line.product_name}
            subtitle={lineCaption(t, line)}
            amount={formatMoney(line.line_total, order.currency)}
          />
          {status === 'cancelled' && (
            <HStack className="flex-wrap items-center justify-between gap-sm px-lg pb-md">
              {ungrouped && <StatusBadge {...suborderBadge(t, status)} />}
              <ProductChatButton labeled slug={line.product_slug} />
            </HStack>
          )}
        </VStack>
      ))}
      {cancel_detail ? (
        <VStack className="px-lg pb-md">
          <Alert tone="warning" fill="soft" text={t('orders:calledOff', { reason: cancel_detail })} />
        </VStack>
      ) : null}
      {package_photos.length > 0 && (
        <VStack className="border-t border-app-border px-lg py-md">
          <PackagePhotos
            bare
            suborderId={suborder_id}
            photos={package_photos}
            photoPath={({ file_object_id }) => orderPackagePhotoPath(order.order_id, file_object_id)}
          />
        </VStack>
      )}
    </>
  );
}
