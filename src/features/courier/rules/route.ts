import type { DeliveryWindow } from '@/api/types/deliveryWindow';
import type { PoolOrder } from '@/api/types/poolOrder';
import type { RouteStop } from '@/api/types/routeStop';
import { StopType } from '@/api/types/stopType';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { placemarks, pointOf } from '@/core/geo';
import { queriesUnder } from '@/core/server/queriesUnder';
import { windowLabel } from '@/features/delivery/rules/deliveryTimes';
import { type ByLane, laneTabs } from '@/features/delivery/rules/lanes';

type Stops = readonly RouteStop[];

/** By whatever a courier does: taking an order, or a stop. */
export const courierQueries = queriesUnder(
  '/api/courier/available',
  '/api/courier/routes',
  '/api/courier/deliveries',
  '/api/courier/cash',
);

export const poolLaneTabs = (t: Translate, counts: ByLane<number>) =>
  laneTabs({ immediate: t('courier:pool.immediate'), scheduled: t('courier:pool.scheduled') }, counts, (count) =>
    t('courier:route.orders', { count }),
  );

/** It has waited too long for a courier. */
export const unattended = ({ unattended_at }: Pick<PoolOrder, 'unattended_at'>, now: number) =>
  unattended_at !== null && Date.parse(unattended_at) <= now;

export const collectsCash = (amount: string | null | undefined) => Number(amount) > 0;

export const inSequence = (stops: Stops) => [...stops].sort((one, other) => one.sequence - other.sequence);

/** One that only a newer app knows holds up no other. */
export const nextStop = (stops: Stops) =>
  inSequence(stops).find(({ status, type }) => status === 'pending' && type in StopType);

/** A failed stop isn't done. */
export const stopsDone = (stops: Stops) => stops.filter(({ status }) => status === 'done').length;

/** An order that waits at the warehouse has no pickup, and counts as collected. */
export const collected = (stops: Stops, orderId: string) =>
  stops.every(
    ({ order_id, type, status }) =>
      order_id !== orderId || type !== 'pickup' || (status !== 'pending' && status !== 'failed'),
  );

export const ordersCarried = (stops: Stops) => [...new Set(inSequence(stops).map(({ order_number }) => order_number))];

export const stopTitle = (t: Translate, { type, place_name }: RouteStop) =>
  type === 'pickup'
    ? t('courier:stop.pickup', { store: place_name })
    : t('courier:stop.delivery', { place: place_name || t('courier:stop.noAddress') });

/** Tells an order's parcels from others of the same store or for the same door. */
export const parcelCaption = (t: Translate, { order_number, item_count }: RouteStop) =>
  joined(t('orders:number', { number: order_number }), t('orders:units', { count: item_count }));

/** Without a window it leaves at once. */
export const laneCaption = (t: Translate, window: DeliveryWindow | null) =>
  window ? t('courier:route.window', { window: windowLabel(t, window) }) : t('courier:route.immediate');

/** The stops still to be visited, as a map shows them. */
export const pendingMarks = (stops: Stops) =>
  placemarks(
    inSequence(stops).flatMap((stop) => {
      const point = stop.status === 'pending' && pointOf(stop);
      return point ? { ...point, kind: stop.type, name: stop.place_name } : [];
    }),
  );
