import { DeliveryMode } from '@/api/types/deliveryMode';
import { DeliveryWindow } from '@/api/types/deliveryWindow';
import { OrderStatus } from '@/api/types/orderStatus';
import type { OrderStore } from '@/api/types/orderStore';
import { PaymentMethod } from '@/api/types/paymentMethod';
import { SuborderStatus } from '@/api/types/suborderStatus';
import { staffOrderStatusKey } from '@/core/format/staffOrderStatusKey';
import type { Translate } from '@/core/format/translation';
import { windowSpan } from '@/features/delivery/rules/deliveryTimes';

export const NO_ADMIN_ORDER_FILTERS = {
  status: '',
  suborderStatus: '',
  window: '',
  mode: '',
  method: '',
  store: '',
  invoice: '',
};

export type AdminOrderFilterValues = typeof NO_ADMIN_ORDER_FILTERS;

export type AdminOrderFilter = {
  key: keyof AdminOrderFilterValues;
  label: string;
  /** The label of the choice that filters nothing. */
  all: string;
  options: { value: string; label: string }[];
};

const optionsOf = <Value extends string>(values: Record<string, Value>, labelOf: (value: Value) => string) =>
  Object.values(values).map((value) => ({ value, label: labelOf(value) }));

export function adminOrderFilters(t: Translate, stores: OrderStore[]): AdminOrderFilter[] {
  const all = t('admin:orders.allStatuses');
  return [
    { key: 'status', label: t('status'), all, options: optionsOf(OrderStatus, (one) => t(staffOrderStatusKey(one))) },
    {
      key: 'suborderStatus',
      label: t('admin:orders.storeStatus'),
      all,
      options: optionsOf(SuborderStatus, (one) => t(`vendor:status.${one}`)),
    },
    {
      key: 'window',
      label: t('admin:orders.window'),
      all: t('admin:orders.allWindows'),
      options: optionsOf(DeliveryWindow, (one) => windowSpan(t, one)),
    },
    {
      key: 'mode',
      label: t('admin:orders.mode'),
      all: t('admin:orders.allModes'),
      options: optionsOf(DeliveryMode, (one) => t(`checkout:${one}`)),
    },
    {
      key: 'method',
      label: t('admin:orders.method'),
      all: t('admin:orders.allMethods'),
      options: optionsOf(PaymentMethod, (one) => t(`checkout:method.${one}`)),
    },
    {
      key: 'store',
      label: t('admin:orders.store'),
      all: t('admin:orders.allStores'),
      options: stores.map(({ id, name }) => ({ value: id, label: name })),
    },
    {
      key: 'invoice',
      label: t('admin:orders.invoice.number'),
      all,
      options: [{ value: 'uninvoiced', label: t('admin:orders.invoice.filter') }],
    },
  ];
}

/** The filters as query parameters. */
export const filtersQuery = (values: AdminOrderFilterValues) => ({
  order_status: values.status || undefined,
  suborder_status: values.suborderStatus || undefined,
  window: values.window || undefined,
  mode: values.mode || undefined,
  method: values.method || undefined,
  vendor: values.store || undefined,
  uninvoiced: values.invoice === 'uninvoiced' || undefined,
});
