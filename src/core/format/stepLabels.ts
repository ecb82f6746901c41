import type { Translate } from '@/core/format/translation';

/** A store's next step with its part of an order, or where that part is. */
export type VendorStep = keyof ReturnType<typeof stepLabels>;

export const stepLabels = (t: Translate) => ({
  photo: t('vendor:step.photo'),
  markReady: t('vendor:step.markReady'),
  noCourier: t('vendor:step.noCourier'),
  courierComing: t('vendor:step.courierComing'),
  onTheWay: t('vendor:step.onTheWay'),
  delivered: t('vendor:step.delivered'),
  cancelled: t('vendor:step.cancelled'),
});
