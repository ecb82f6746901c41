import type { CartStore } from '@/api/types/cartStore';
import { formatDateTime, withoutStop } from '@/core/format/dates';
import type { Translate } from '@/core/format/translation';
import { formatList } from '@/core/format/wording';

/** The stores of the cart; absent until they are read. */
type Stores = CartStore[] | undefined;

/** The closed stores whose opening time is known. */
const closedStores = (stores: Stores = []) =>
  stores.flatMap(({ open_now, opens_at, vendor_name }) =>
    !open_now && opens_at !== null ? [{ vendor_name, opens_at }] : [],
  );

/** When the last closed store opens. */
export const opensLast = (stores: Stores) =>
  closedStores(stores).reduce<string | null>(
    (latest, { opens_at }) => (latest && Date.parse(latest) >= Date.parse(opens_at) ? latest : opens_at),
    null,
  );

/** Whether one of the cart's stores is closed; null until they are read. */
export const accountDoorShut = (stores: Stores) => stores?.some(({ open_now }) => !open_now) ?? null;

/** The lines whose store is closed now. */
export const waitingLines = <Line extends { vendorId: string }>(lines: Line[], stores: Stores = []) =>
  lines.filter(({ vendorId }) => stores.some((store) => store.vendor_id === vendorId && !store.open_now));

export function closedNotice(t: Translate, stores: Stores, singleStore: boolean) {
  const last = opensLast(stores);
  if (!last) return null;
  const when = formatDateTime(last);
  if (singleStore) return t('checkout:closedShop', { when: withoutStop(when) });
  const names = closedStores(stores).map(({ vendor_name }) => vendor_name);
  return t('checkout:closedStores', { count: names.length, stores: formatList(names), when });
}

/** When a line is delivered; null until the stores are read. */
export function lineArrival(t: Translate, vendorId: string, stores: Stores) {
  const store = stores?.find(({ vendor_id }) => vendor_id === vendorId);
  if (!store) return null;
  if (store.open_now) return { label: t('cart:immediate'), waits: false };
  const { opens_at } = store;
  return {
    label: opens_at ? t('cart:whenItOpens', { when: formatDateTime(opens_at) }) : t('product:whenItOpens'),
    waits: true,
  };
}

/** When the whole cart is delivered. `doorShut` tells whether a store is closed, and is null until that is known. */
export function deliveryNote(t: Translate, doorShut: boolean | null, stores: Stores) {
  if (doorShut === null) return null;
  const last = doorShut && opensLast(stores);
  return {
    title: t(doorShut ? 'cart:waitingNote' : 'cart:immediateNote'),
    text: last ? t('cart:opensThen', { when: formatDateTime(last) }) : t('cart:orSchedule'),
    waits: doorShut,
  };
}
